import { cm } from '#core/cm';
import { deliverToFindNpc } from '#core/gating/deliver';
import { checkLinkOpen } from '#core/gating/links';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { leaveActivities } from '../../framework/leaveActivities';
import { onesOf } from '../onesOf';
import { EventWaysPage, isOpen } from './EventWaysPage';
import type { Way } from './WayCell';

const DESCRIPTION = TextStyle.good;
const [LINK, TELEPORT] = [1, 2];

/** Monsters that come only now; some of them wait where a thing takes the player. */
export class ActivityTeShuShuaGuai extends skinned(EventWaysPage, 'ActivityTeShuShuaGuaiSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.txt_time.runs = Html.toEle(Html.str(this.actMsg.description, getCol(DESCRIPTION)));
        this.showTimeLeft(this.txt_time, { prefix: '剩余时间：', prefixStyle: null });
    }

    override update(...news: NotifArgs): void {
        const [id, data] = news;
        if (id !== Notif.itemUsed) return super.update(...news);
        const entry = this.entries.find(([, , itemId]) => itemId === data);
        if (entry) this.follow(entry);
    }

    override updateInfo(): void {
        this.list_reward.items = onesOf(String(this.actMsg.param).split('|')[0] ?? '');
        this.showWays();
    }

    protected override ways(): Way[] {
        return this.entries.flatMap(entry => {
            const [, teleport = 0, itemId = 0] = entry;
            const row = cm.deliver[teleport];
            const go = (): void => (itemId ? gd.bag.sendReqUseItem(1, itemId) : this.follow(entry));
            return row ? [{ row, isOpen: isOpen(row), go }] : [];
        });
    }

    /** What each way does, its teleport, and the thing that it takes. */
    private get entries(): (readonly number[])[] {
        return String(this.actMsg.link).split('|').filter(Boolean).map(readNumbers);
    }

    private follow([kind, ...rest]: readonly number[]): void {
        if (kind === LINK) checkLinkOpen(rest.join('#'));
        if (kind !== TELEPORT) return;
        deliverToFindNpc(rest[0] ?? 0, true);
        leaveActivities();
    }
}
