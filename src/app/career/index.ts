export * from './competences/competences.models';
export * from './competences/competences.service';
export * from './evaluations/evaluations.models';
export * from './evaluations/evaluations.service';
