import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { SettingsService } from '@app/core';
import {
  answer,
  controlNamed,
  operatorProducts,
  provideServer,
  provideTexts,
  refuse,
} from '@app/core/testing';
import { openLibrary, provideLibraryPages } from '../testing/library-pages';

const USER_DATA = '/v5/api/StaffInfo/UserData';
const DOCUMENTS = '/v5/api/EmployeeDocumentation/DocumentsInfo';

function openDocuments(products = {}) {
  TestBed.configureTestingModule({ providers: [provideLibraryPages(), provideServer(), provideTexts()] });
  TestBed.inject(SettingsService).setProducts(operatorProducts(products), false);
  return openLibrary('/documents');
}

it('has nothing to ask for without the time-and-attendance product', async () => {
  const { texts } = await openDocuments({ kivEnabled: false });
  expect(await texts('h2')).toEqual(['No documents available']);
  TestBed.inject(HttpTestingController).verify();
});

it('asks again for the employee and for the documents until it has both', async () => {
  const { page, texts } = await openDocuments({ kivEnabled: true });
  const shown = () => texts('orvel-skeleton, orvel-empty-state h2, orvel-tile-wrapper');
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
