import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { FriendPop_hy } from './friends/FriendPop_hy';
import { Email } from './mail/Email';
import { TeamPop_zd } from './team/TeamPop_zd';

const hasMail = (): boolean => gd.angler.email_read === 1 || gd.angler.baodian_read === 1;

/** Mail, friends, the team, and what hosting has brought. */
export class FriendPop extends PopCommon {
    protected override readonly tabs = [
        { title: '邮件', page: Email, hint: hasMail },
        { title: '好友', page: FriendPop_hy },
        { title: '组队', page: TeamPop_zd },
        { title: '托管', page: 'GuajiPanel', hint: () => gd.angler.guajiaHint },
    ];
}
