/** The lists and tabs of learning content. The values are keys of `NavigationLinks`. */
export enum LearningSection {
  ExploreLearning = 'Learning',
  Required = 'Required',
  Recommended = 'Recommended',
  Collections = 'Collections',
  KnowledgeChecks = 'KnowledgeChecks',
  ExternalTraining = 'ExternalTraining',
  Completed = 'Completed',
  Favourites = 'Favourites',
  Home = 'Home',
  HomeRequired = 'HomeRequired',
  HomeRecommended = 'HomeRecommended',
  CareerRequired = 'CareerRequired',
  CareerRecommended = 'CareerRecommended',
  CareerCompleted = 'CareerCompleted',
}
