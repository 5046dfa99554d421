export * from './block/survey-block.models';
export * from './company.service';
export * from './evaluations.models';
export * from './evaluation-drawer.service';
export * from './survey.models';
export * from './survey.service';
