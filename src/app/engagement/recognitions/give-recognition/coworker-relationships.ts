/** How the user stands to a colleague. The keys are what the service calls a position. */
export const coworkerRelationshipsObj = [
  { key: '-1', text: 'recognition.relationship.same-level' },
  { key: '0', text: 'recognition.relationship.superior' },
  { key: '1', text: 'recognition.relationship.below' },
  { key: '2', text: 'recognition.relationship.another-colleague' },
];
