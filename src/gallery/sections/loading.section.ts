import { ChangeDetectionStrategy, Component } from '@angular/core';
import {
  OrvelSpinnerComponent,
  PageWaitComponent,
  SearchButtonComponent,
  SkeletonComponent,
  TryAgainComponent,
  VeilComponent,
} from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-loading',
  imports: [
    ExampleComponent,
    OrvelSpinnerComponent,
    PageWaitComponent,
    SearchButtonComponent,
    SkeletonComponent,
    TryAgainComponent,
    VeilComponent,
  ],
  template: `
    <gallery-example name="Spinner, dots">
      <orvel-spinner />
      <orvel-spinner class="small" />
    </gallery-example>
    <gallery-example name="Spinner, ring">
      <orvel-spinner mode="ring" />
      <orvel-spinner class="large" mode="ring" />
    </gallery-example>
    <gallery-example name="Panel on its way">
      <div class="page"><orvel-page-wait /></div>
    </gallery-example>
    <gallery-example name="Page that sends something">
      <div class="page">Its text <orvel-veil /></div>
    </gallery-example>
    <gallery-example name="Search button">
      <orvel-search-button />
    </gallery-example>
    <gallery-example name="Code that could not be fetched">
      <orvel-try-again />
    </gallery-example>
    <gallery-example class="wide" name="Skeleton">
      <div><orvel-skeleton /></div>
      <div><orvel-skeleton [showLoadingTile]="true" /></div>
      <div class="row"><orvel-skeleton /></div>
    </gallery-example>
  `,
  styles: `
    .small {
      --orvel-spinner-size: 8px;
      --orvel-spinner-color: var(--orvel-color-success);
    }

    .large {
      --orvel-spinner-size: 40px;
    }

    .page {
      width: 100%;
      height: 100px;
      transform: translate(0); /* keeps in it what is fixed */
    }

    .row {
      --orvel-skeleton-width: 180px;
      --orvel-skeleton-height: 60px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class LoadingSection {}
