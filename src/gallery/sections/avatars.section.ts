import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AvatarComponent, AvatarInfoComponent, AvatarWithStatusComponent } from '@app/ui/components';
import { CompanyUser } from '@app/widgets';
import { CompanyUserListItemComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-avatars',
  imports: [
    AvatarComponent,
    AvatarInfoComponent,
    AvatarWithStatusComponent,
    CompanyUserListItemComponent,
    ExampleComponent,
  ],
  template: `
    <gallery-example name="Initials">
      @for (size of sizes; track size) {
        <orvel-avatar initials="lf" [size]="size" />
      }
    </gallery-example>
    <gallery-example name="Pictures">
      @for (size of sizes; track size) {
        <orvel-avatar mode="thumbnail" thumbnailUrl="pictures/person-lucia.webp" [size]="size" />
      }
    </gallery-example>
    <gallery-example name="Other discs">
      <orvel-avatar mode="thumbnail" icon="user" />
      <orvel-avatar initials="+2" backgroundColor="base-100" textColor="base-400" />
      <orvel-avatar initials="mt" mode="thumbnail" thumbnailUrl="pictures/missing.svg" />
      <orvel-avatar initials="ao" [isEmployee]="true" />
      <orvel-avatar mode="thumbnail" thumbnailUrl="pictures/person-amara.webp" [isEmployee]="true" />
    </gallery-example>
    <gallery-example name="Presence">
      <orvel-avatar-with-status initials="mb" status="online" />
      <orvel-avatar-with-status initials="mt" />
      <orvel-avatar-with-status
        size="xl"
        mode="thumbnail"
        thumbnailUrl="pictures/person-jonas.webp"
        status="online"
        dotSize="xl"
      />
      <orvel-avatar-with-status mode="thumbnail" [isGroupChat]="true" />
    </gallery-example>
    <gallery-example name="With name and place">
      <orvel-avatar-info
        size="l"
        mode="thumbnail"
        thumbnailUrl="pictures/person-marco.webp"
        status="online"
        dotSize="l"
        fullName="Marco Bellini"
        ocupation="Waiter"
        businessUnit="Casa Alameda"
        highlight="ell"
      />
      <orvel-avatar-info
        size="l"
        mode="thumbnail"
        thumbnailUrl="pictures/person-mei.webp"
        dotSize="l"
        fullName="Mei Tanaka"
        ocupation="Bartender"
        businessUnit="Rooftop bar"
        [isClickable]="true"
      />
      <orvel-avatar-info
        size="xxl"
        infoSize="l"
        mode="thumbnail"
        thumbnailUrl="pictures/person-chef.webp"
        fullName="Daniel Ortega"
        ocupation="Head chef"
        businessUnit="Marina Hotel"
        [rating]="4"
        [hideStatus]="true"
      />
    </gallery-example>
    <gallery-example name="Colleagues in a list">
      @for (colleague of colleagues; track colleague.id) {
        <orvel-company-user-list-item highlight="ta" [companyUser]="colleague" />
      }
    </gallery-example>
    <gallery-example name="In a column">
      <orvel-avatar-info
        direction="column"
        size="xl"
        infoSize="l"
        initials="do"
        fullName="Daniel Ortega"
        ocupation="Head chef"
        [rating]="3.6"
        [isClickable]="true"
      />
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AvatarsSection {
  protected readonly colleagues: CompanyUser[] = [
    {
      id: 3,
      name: 'Mei Tanaka',
      jobTitle: 'Bartender',
      company: 'Rooftop bar',
      initials: 'MT',
      avatarUrl: 'pictures/person-mei.webp',
    },
    {
      id: 7,
      name: 'Maximiliane-Charlotte von Hohenstein-Waldburg',
      jobTitle: 'Guest relations and events coordinator',
      company: 'Casa Alameda',
      initials: 'MH',
      avatarUrl: '',
    },
  ];
  protected readonly sizes = ['xxs', 'xs', 's', 'm', 'ml', 'l', 'xl', 'xxl'] as const;
}
