import { TileDetailType } from './tile-types';

/** What the details of an item show beside its type. */
export const detailTypeIcons: Readonly<Record<string, string | undefined>> = {
  [TileDetailType.Module]: 'computer',
  [TileDetailType.Competence]: 'user-star',
  [TileDetailType.Appraisal]: 'user-group-2',
  [TileDetailType.Workbook]: 'whitepaper',
  [TileDetailType.ComplianceSop]: 'arrow-swap-clockwise',
};
