import { ChangeDetectionStrategy, Component, inject, input, numberAttribute } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core';
import { ProfileListsComponent } from '@app/engagement/components';
import { SkeletonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { first } from 'rxjs';
import { ProfileInfoComponent } from './profile-info.component';

const toId = (text: unknown) => numberAttribute(text) || undefined;

/** The user, as colleagues see them. */
@Component({
  selector: 'orvel-current-user-profile',
  imports: [
    LoadingComponent,
    PageComponent,
    ProfileInfoComponent,
    ProfileListsComponent,
    SkeletonComponent,
    ViewHeaderComponent,
  ],
  template: `
    <orvel-page>
      <orvel-view-header title="menu.profile" />
      <div class="profile">
        @if (user(); as user) {
          <orvel-profile-info [userInfo]="user" />
          <orvel-profile-lists
            [userInfo]="user"
            [recognitionId]="recognitionId()"
            [recognitionType]="recognitionType()"
            [reviewId]="reviewId()"
          />
        } @else {
          <orvel-loading [of]="loadedUser"><orvel-skeleton /></orvel-loading>
        }
      </div>
    </orvel-page>
  `,
  styleUrl: './profile.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CurrentUserProfileComponent {
  private readonly userService = inject(UserService);

  readonly recognitionId = input(undefined, { transform: toId });
  readonly recognitionType = input(undefined, {
    transform: (type: unknown) => (type === 'Given' || type === 'Received' ? type : undefined),
  });
  readonly reviewId = input(undefined, { transform: toId });

  protected readonly user = toSignal(this.userService.currentUser$);
  protected readonly loadedUser = new Loaded(() =>
    this.userService.getUserInfo().pipe(first((user) => !!user)),
  );
}
