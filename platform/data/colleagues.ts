import { dayFromToday } from './dates.ts';
import { HOTEL, MARINA, ROOFTOP, people, type Person } from './people.ts';
import { picture } from './pictures.ts';

/** The houses, as the engagement service lists them, and how many people work in each. */
const HOUSES = [
  { ...HOTEL, size: 64 },
  { ...MARINA, size: 118 },
  { ...ROOFTOP, size: 23 },
  { id: 4, name: 'Brisa Beach House', size: 41 },
  { id: 5, name: 'Convention Centre', size: 300 },
  { id: 6, name: 'Winter Garden', size: 0 }, // opens in November
  { id: 7, name: 'Bread & Butter <Bakery>', size: 12 },
  { id: 8, name: 'Restaurant and Wine Cellar at the Old Customs House on the Harbour Wall', size: 19 },
  { id: 9, name: 'Central Laundry', size: 16 },
  { id: 10, name: 'Marina Café', size: 9 },
  { id: 11, name: 'Patio Hostel', size: 8 },
  { id: 12, name: 'Tapas Bar Albero', size: 11 },
  { id: 13, name: 'Spa Aljibe', size: 14 },
  { id: 14, name: 'Market Kitchen', size: 7 },
  { id: 15, name: 'Mountain Lodge', size: 15 },
  { id: 16, name: 'Airport Hotel', size: 35 },
  { id: 17, name: 'Golf Club Restaurant', size: 10 },
  { id: 18, name: 'Lighthouse Rooms', size: 4 },
  { id: 19, name: 'Food Truck', size: 2 },
  { id: 20, name: 'Head Office', size: 28 },
];

export const houses = HOUSES.map(({ id, name }) => ({ id, name }));

type Colleague = Pick<Person, 'firstName' | 'lastName' | 'job'> & Partial<Person>;

const KNOWN: Colleague[] = [
  { firstName: 'Ana', lastName: 'Beltrán', job: 'Receptionist', portrait: picture('person-ana') },
  { firstName: 'Youssef', lastName: 'Benali', job: 'Waiter', portrait: picture('person-youssef') },
  { firstName: 'Carmen', lastName: 'Ortiz', job: 'Housekeeping lead', portrait: picture('person-carmen') },
  { firstName: 'Tomás', lastName: 'Rivera', job: 'Concierge', portrait: picture('person-tomas') },
  { firstName: 'Ingrid', lastName: 'Solheim', job: 'Guest relations', portrait: picture('person-ingrid') },
  { firstName: 'Samuel', lastName: 'Osei', job: 'Bell captain', portrait: picture('person-samuel') },
  { firstName: 'Noa', lastName: 'Levi', job: '', portrait: picture('person-noa') },
  { firstName: 'Elena', lastName: 'Marín', job: 'Spa therapist', portrait: picture('person-elena') },
  { firstName: 'Piotr', lastName: 'Zieliński', job: 'Night auditor', portrait: picture('person-piotr') },
  { firstName: 'Omar', lastName: 'Haddad', job: 'Pastry chef', portrait: picture('person-omar') },
  { firstName: 'Guiomar', lastName: 'Peña', job: 'Events', hasNoChat: true },
  { firstName: 'Kim', lastName: 'Park <b>& Söhne</b>', job: 'Florist' },
  { firstName: 'Rosa', lastName: 'Quintana', job: 'Waiter', isOnLeave: true },
  { firstName: 'Marta', lastName: 'Soler', job: 'Sommelier', house: MARINA },
];

const FIRST_NAMES =
  'Aisha Bruno Chloé Diego Emma Farid Greta Hugo Inês Jakub Katya Liam Maya Nils Olga Pablo Quim Rania Sven Teresa Unai Vera Wassim Xenia Yara Zoe Noor Iker'.split(
    ' ',
  );
const LAST_NAMES =
  'Alonso Baker Costa Duarte Evans Fischer Gallo Hansen Ibáñez Jensen Kowalski López Moreau Nowak Oliveira Petrov Quiroga Rossi Santos Torres Ueda Vidal Weber Ximénez Yilmaz Zanetti Molina'.split(
    ' ',
  );
const JOBS = ['Waiter', 'Cook', 'Receptionist', 'Room attendant', 'Bartender', 'Kitchen porter', 'Host'];

/** Everybody who works in the houses beside the people who may sign in. */
export function colleagues(): Person[] {
  const known = KNOWN.map((colleague) => ({ house: HOTEL, ...colleague }));
  const named = [...people(), ...known];
  const others = HOUSES.flatMap(({ id, name, size }) => {
    const count = named.filter(({ house }) => house.id === id).length;
    return Array.from({ length: size - count }, () => ({ id, name }));
  }).map((house, index) => ({
    house,
    // One list is longer by one, so no two people have the same name.
    firstName: FIRST_NAMES[index % FIRST_NAMES.length],
    lastName: LAST_NAMES[index % LAST_NAMES.length],
    job: JOBS[index % JOBS.length],
  }));
  return [...known, ...others].map((colleague, index) => ({
    id: 3001 + index,
    department: 'Front of house',
    startDate: dayFromToday(-index),
    ...colleague,
  }));
}
