import { DecimalPipe } from '@angular/common';
import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component } from '@angular/core';
import { InfoPanelComponent } from '@app/widgets/components';

const row = (Outlet: string, Covers: number, Sales: number, week: number, year: number, cost: number) => ({
  Outlet,
  Covers,
  Sales,
  'Last week': week,
  'Last year': year,
  'Staff cost': cost,
});

const ROWS = [
  row('Terrace restaurant', 1284, 41872, 3.2, 12.4, 31),
  row('Rooftop bar', 2016, 38304, 2.1, 8.9, 27),
  row('Marina Hotel, breakfast', 3417, 30753, -0.4, 1.2, 34),
  row('Room service', 412, 11948, -6.8, -14.3, 52),
  row('Garden café', 1730, 15224, 0.9, 4.1, 29),
  row('Events and weddings, without the wine that guests bring along', 260, 27560, 18.5, 22.7, 24),
  row('Minibar', 688, 4816, -1.1, -2.6, 11),
  row('Staff canteen', 1942, 0, 0, 0, 100),
];

/** What the page tells the assistant about its table. */
export const SALES = {
  payload: ROWS,
  description: 'Sales by outlet, 5 to 11 October 2026',
  role: 'manager',
  language: 'en',
};

/** A page with figures, and the button that has them explained. */
@Component({
  selector: 'gallery-sales',
  imports: [DecimalPipe, InfoPanelComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './sales.component.html',
  styleUrl: './sales.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SalesComponent {
  protected readonly columns = Object.keys(ROWS[0]);
  protected readonly rows = ROWS;
}
