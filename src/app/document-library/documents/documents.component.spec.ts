import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { answer, controlNamed, provideServer, provideTexts, refuse } from '@app/core/testing';
import { openLibrary, provideLibraryPages } from '../testing/library-pages';

const USER_DATA = '/v5/api/StaffInfo/UserData';
const DOCUMENTS = '/v5/api/EmployeeDocumentation/DocumentsInfo';

it('asks again for the employee and for the documents until it has both', async () => {
  TestBed.configureTestingModule({ providers: [provideLibraryPages(), provideServer(), provideTexts()] });
  const { page, texts } = await openLibrary('/documents');
  const shown = () => texts('orvel-skeleton, h2, orvel-tile-wrapper');
  const LOADING = ['', '', ''];
  const FAILED = ['An error has occurred'];

  expect(await shown()).toEqual(LOADING);
  refuse(USER_DATA);
  expect(await shown()).toEqual(FAILED);

  controlNamed('Try again', page()).click();
  expect(await shown()).toEqual(LOADING);
  answer(USER_DATA, { Id: 1201 });
  refuse(DOCUMENTS);
  expect(await shown()).toEqual(FAILED);

  controlNamed('Try again', page()).click();
  await shown();
  const question = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(DOCUMENTS));
  expect(question.request.body).toMatchObject({ EmployeeId: 1201, Skip: 10, Top: 0 });
  question.flush([
    { Id: 801, NameOfDocument: 'Contract', Signed: true },
    { Id: 802, NameOfDocument: 'Payslip', Signed: false },
  ]);
  expect(await shown()).toEqual(['Contract', 'Payslip']);
});
