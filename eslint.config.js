import angular from 'angular-eslint';
import { scriptRule } from './browsers.mjs';
import areas from './eslint.areas.mjs';
import { defineConfig } from 'eslint/config';
import tseslint from 'typescript-eslint';

export default defineConfig(
  { ignores: ['dist', '.angular', 'test-results'] },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.strict, tseslint.configs.stylistic],
    rules: {
      '@typescript-eslint/no-non-null-assertion': 'off',
      '@typescript-eslint/no-extraneous-class': ['error', { allowWithDecorator: true }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    languageOptions: { parserOptions: { projectService: true } },
    plugins: { browsers: { rules: { support: scriptRule } } },
    rules: {
      'browsers/support': 'error',
      '@typescript-eslint/dot-notation': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-unnecessary-type-assertion': 'error',
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/prefer-on-push-component-change-detection': 'error',
      '@angular-eslint/no-output-on-prefix': 'off', // Outputs are named onClick, onClose …
      'no-restricted-syntax': [
        'error',
        {
          selector: 'MemberExpression[property.name=/^bypassSecurityTrust/]',
          message: 'Angular checks markup and addresses. Only who has checked them itself may bypass it.',
        },
      ],
    },
  },
  ...areas,
  {
    files: [
      'src/app/widgets/text/safe-html.pipe.ts', // checks markup itself
      'src/assistant/kit/icon/icon.component.ts', // shows drawings of our own
    ],
    rules: { 'no-restricted-syntax': 'off' },
  },
  {
    files: ['src/**/*.spec.ts'],
    rules: { '@angular-eslint/prefer-on-push-component-change-detection': 'off' },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Element[name="orvel-button"] > TextAttribute[name="style"]',
          message: `Angular drops a plain "style" that is no CSS. Bind it: [style]="'cancel'".`,
        },
      ],
    },
  },
);
