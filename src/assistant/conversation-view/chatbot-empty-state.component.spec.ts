import { TestBed } from '@angular/core/testing';
import { provideAssistantTranslations } from '../translations';
import { QzvAILanguages } from '../vocabulary';
import { ChatbotEmptyStateComponent } from './chatbot-empty-state.component';

it('greets in the chosen language, and shows what can be asked before what is to come or left out', async () => {
  TestBed.configureTestingModule({ providers: [provideAssistantTranslations(QzvAILanguages.FR)] });
  const fixture = TestBed.createComponent(ChatbotEmptyStateComponent);
  fixture.componentRef.setInput('name', 'Mei');
  fixture.componentRef.setInput('features', [
    { code: 'ideas', icon: 'Light-bulb', state: 'ungranted' },
    { code: 'feedback', icon: 'Thumb-up', state: 'coming_soon' },
    { code: 'smart_analysis', icon: '', state: 'granted' },
    { code: 'business_information', icon: 'Town', state: 'granted' },
    { code: 'issues', icon: 'Error', state: 'coming_soon' },
  ]);
  const element: HTMLElement = fixture.nativeElement;
  await vi.waitFor(() => expect(element.textContent).toContain('Bonjour Mei, '));
  const titles = [...element.querySelectorAll('qzv-ai-simple-card strong')].map((title) => title.textContent);
  expect(titles).toEqual([
    'Informations sur l’entreprise',
    'Avis',
    'Signaler un problème',
    'Partager des idées',
  ]);
});
