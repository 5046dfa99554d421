import { UserInfo } from '@app/core';
import { MultiselectOption } from './multiselect-option';

type User = Partial<Pick<MultiselectUserOption, 'id' | 'name' | 'initials' | 'avatarUrl'>>;

/** A colleague to pick. The chat's identifiers are texts, all others are numbers. */
export class MultiselectUserOption implements MultiselectOption {
  id: number | string = -1;
  name = '';
  initials = '';
  avatarUrl?: string;

  get key(): string {
    return `${this.id}`;
  }
  get value(): string {
    return this.name;
  }

  static create(
    id: number | string,
    name?: string,
    initials?: string,
    avatarUrl?: string,
  ): MultiselectUserOption {
    return Object.assign(new MultiselectUserOption(), {
      id,
      name: name ?? '',
      initials: initials ?? '',
      avatarUrl,
    });
  }

  static createFromAny({ id, name, initials, avatarUrl }: User): MultiselectUserOption {
    return MultiselectUserOption.create(id || -1, name, initials, avatarUrl);
  }

  static createFromUserInfo(user: UserInfo): MultiselectUserOption {
    return MultiselectUserOption.createFromAny(user);
  }
}
