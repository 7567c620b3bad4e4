import { YulanType } from './previews';
import { YulanCommonDialog } from './YulanCommonDialog';

/** What scores and places in the border battle bring. */
export class BiqiRewardDialog extends YulanCommonDialog {
    override yulanType = YulanType.biqi;
}
