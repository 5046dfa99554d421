/**
 * Makes the categories for suggestions and numbers their parts from the category's own number: the
 * second part of category 2 gets 10 * 2 + 1 = 21, which leaves room for ten parts each.
 */
const category = (id: number, name: string, ...subcategories: string[]) => ({
  id,
  name,
  subcategories: subcategories.map((subcategory, index) => ({ id: 10 * id + index, name: subcategory })),
});

export const suggestionCategories = [
  category(1, 'Workplace', 'Terrace and bar', 'Kitchen', 'Staff rooms and lockers'),
  category(2, 'Guests', 'Breakfast', 'Check-in', 'Complaints that come back every week, whatever we do'),
  category(3, 'Shifts and breaks', 'Rota'),
  category(4, 'Something else', 'Anything'),
];
