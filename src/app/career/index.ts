export * from './competences/competences.models';
export * from './competences/competences.service';
