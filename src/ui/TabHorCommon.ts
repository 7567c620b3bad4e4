import { TabCommon } from './TabCommon';
import { TabHorRadioButton } from './tabs/TabHorRadioButton';

/** The same with its tabs along the upper edge of the page. */
export class TabHorCommon extends TabCommon {
    static override readonly skin: string = 'LingBaoMapPopSkin';
    protected override readonly tabButton = TabHorRadioButton;
}
