/*
 * Checks the mapping with a table of partial sources, each beside the part of the result it should
 * lead to. The rows cover the type label and icon, the badge, and the files and label of the
 * downloads. Fields that a row does not expect are not compared.
 */
import { TestBed } from '@angular/core/testing';
import { I18nService } from '@app/core';
import { provideTexts } from '@app/core/testing';
import { LearningItemSource, mapLearningItemDetails } from './map-learning-item-details';

const file = (name: string) => ({ name, url: `https://files.test/${name}` });
const [menu, wine] = [file('menu.pdf'), file('wine.pdf')];
/**
 * The label is shown as it is, while the value decides whether the item is complete; the differing
 * texts keep the two apart.
 */
const status = (value: string) => ({ label: 'In words', value });

// An expected undefined is checked as well: `badge: undefined` fails as soon as a badge is made.
it.each<{ source: Partial<LearningItemSource>; details: object }>([
  { source: { type: 'module' }, details: { header: { typeLabel: 'Online Module', typeIcon: 'computer' } } },
  { source: { type: 'noticeboard' }, details: { header: { typeLabel: 'Noticeboard' } } },
  { source: { type: 'hologram' }, details: { header: { typeLabel: '' } } },
  { source: { status: 'Incomplete' }, details: { badge: undefined } },
  { source: { status: { label: '', value: 'COMPLETE' } }, details: { badge: undefined } },
  {
    source: { status: status('COMPLETE'), isOverdue: true },
    details: { badge: { type: 'status', label: 'In words', isCompleted: true, isIncomplete: false } },
  },
  {
    source: { status: status('INCOMPLETE'), isOverdue: true },
    details: { badge: { type: 'overdue', isCompleted: false, isIncomplete: true } },
  },
  { source: { type: 'module', downloads: [] }, details: { downloads: { files: null, label: undefined } } },
  {
    source: { type: 'module', downloads: [menu] },
    details: { downloads: { files: [menu], label: 'common.downloads' } },
  },
  {
    source: { type: 'competence', supportingDocuments: [menu], managerSupportDocument: wine },
    details: { downloads: { files: [menu, wine], label: 'common.title.supporting-files' } },
  },
  { source: { type: 'competence', supportingDocuments: [] }, details: { downloads: { label: undefined } } },
])('makes $details of $source', ({ source, details }) => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  // The row is spread last, so it can replace the type; rows that give only a status remain
  // modules.
  const item = { id: 7, type: 'module', title: 'Wine', ...source };
  expect(mapLearningItemDetails(item, TestBed.inject(I18nService))).toMatchObject(details);
});
