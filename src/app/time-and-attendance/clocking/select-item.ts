import { ListItem } from '../attendance/employee-status.mapper';
import { TypeOfListItems } from '../kiv-staff-types';

/** Something to choose before an action. */
export interface SelectItem extends ListItem {
  typeOfList: TypeOfListItems;
}

export interface SelectItemGroup {
  subTitle: string;
  list: SelectItem[];
}
