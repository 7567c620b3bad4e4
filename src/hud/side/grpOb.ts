import type { Group } from '#kit/Group';
import type { RadioButton } from '#kit/RadioButton';

/** A tab of the side panel: what it shows, and the button that chooses it. */
export class grpOb {
    constructor(
        readonly grp: Group,
        readonly btn: RadioButton,
    ) {}
}
