import type { Operator } from '../data/operators.ts';

const PAVO = '4ad7a22c-4208-49d0-aa25-36e0b601fea9';

/** The operator's applications. The app's own lists the products that it shows. */
export function applicationsOf({ learning, engagement, timeAndAttendance, hasCompliance }: Operator) {
  const products = [
    { id: '9fd42b54-11af-46b5-be58-291f2faea2c2', isActive: !!learning },
    { id: '9d66dd5d-30cd-42ec-9fcb-4526f4111683', isActive: !!engagement },
    { id: '3e1582da-cc8f-48e3-a761-51c81dc507a2', isActive: !!timeAndAttendance },
    { id: '855407b3-7da6-4e40-b912-3d476c5fd1ee', isActive: !!hasCompliance },
  ];
  return [
    { id: PAVO, relatedApplications: products.map(({ id, isActive }) => ({ applicationId: id, isActive })) },
    ...products.filter(({ isActive }) => isActive).map(({ id }) => ({ id })),
  ];
}
