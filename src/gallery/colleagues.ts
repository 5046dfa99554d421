import { MultiselectUserOption } from '@app/widgets';

export const COLLEAGUES = [
  MultiselectUserOption.create(1, 'Lucía Ferrer', 'LF'),
  MultiselectUserOption.create(2, 'Marco Bellini', 'MB'),
  MultiselectUserOption.create(3, 'Mei Tanaka', 'MT'),
  MultiselectUserOption.create(4, 'Amara Okafor', 'AO'),
  MultiselectUserOption.create(5, 'Daniel Ortega', 'DO'),
];

/** Stands in for the colleague search. */
export function findColleagues(text: string): MultiselectUserOption[] {
  return text ? COLLEAGUES.filter(({ name }) => name.toLowerCase().includes(text.toLowerCase())) : [];
}
