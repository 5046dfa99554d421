import { Injectable, inject } from '@angular/core';
import { AuthService, I18nService, OPERATOR_DATA, SessionService, StorageService, whenIdle } from '@app/core';

const STORAGE_KEY = `${OPERATOR_DATA}home-page`;
const WRITTEN_DATE = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/;

/**
 * What the home page showed last. With a bad connection the services take their time; until then it shows that again.
 * The device keeps it as long as the session lasts.
 */
@Injectable({ providedIn: 'root' })
export class HomeMemory {
  private readonly authService = inject(AuthService);
  /** Some of the answers hold texts of the app. */
  private readonly language = inject(I18nService).getCurrentCulture();
  private readonly storage = inject(StorageService);
  private answers: Promise<Record<string, unknown>> = this.read();
  private isSaving = false;

  constructor() {
    inject(SessionService).ended$.subscribe(() => {
      this.answers = Promise.resolve({});
      void this.storage.remove(STORAGE_KEY);
    });
  }

  async recall<T>(name: string): Promise<T | undefined> {
    return (await this.answers)[name] as T | undefined;
  }

  async keep(name: string, answer: unknown): Promise<void> {
    (await this.answers)[name] = answer;
    if (this.isSaving) return;
    this.isSaving = true;
    whenIdle(async () => {
      this.isSaving = false;
      if (!(await this.authService.ownsDevice())) return;
      await this.storage.set(
        STORAGE_KEY,
        JSON.stringify({ language: this.language, answers: await this.answers }),
      );
    });
  }

  private async read(): Promise<Record<string, unknown>> {
    const text = await this.storage.get<string>(STORAGE_KEY);
    if (!text) return {};
    const { language, answers } = JSON.parse(text, (_, value) =>
      typeof value === 'string' && WRITTEN_DATE.test(value) ? new Date(value) : value,
    );
    return language === this.language ? answers : {};
  }
}
