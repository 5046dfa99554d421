import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SystemMessageComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-system-messages',
  imports: [ExampleComponent, SystemMessageComponent],
  template: `
    <gallery-example name="Types">
      <orvel-system-message message="No users found" />
      <orvel-system-message
        type="success"
        message="Evaluation sent"
        description="Your manager has been told."
      />
      <orvel-system-message
        type="warning"
        message="Two answers are missing"
        description="Complete them before you sign off."
      />
      <orvel-system-message type="error" message="The file could not be sent" [hideClose]="true" />
    </gallery-example>
  `,
  styles: `
    orvel-system-message {
      flex: 1 1 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SystemMessagesSection {}
