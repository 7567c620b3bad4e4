import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';

/** Mail, friends, the team, and what hosting has brought. */
export class FriendPop extends PopCommon {
    protected override readonly tabs = [
        { title: '邮件', page: 'Email' },
        { title: '好友', page: 'FriendPop_hy' },
        { title: '组队', page: 'TeamPop_zd' },
        { title: '托管', page: 'GuajiPanel', hint: () => gd.angler.guajiaHint },
    ];
}
