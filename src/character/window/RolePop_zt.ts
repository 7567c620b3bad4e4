/*
 * Feeds the state page with the player's own data. The base class fills the list from groups when
 * it is refreshed, and describeOwn writes the personal details beside it; news that concerns the
 * page repeats both steps without binding the subjects again.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { blessings, levels, type StateLine, StatePage } from './StatePage';

/** What the page tells has changed. */
const NEWS: readonly number[] = [
    Notif.levelChanged,
    Notif.guildInfoChanged,
    Notif.guildListArrived,
    Notif.officialRankChanged,
    Notif.fightingSpiritChanged,
    Notif.rebirthChanged,
    Notif.lineageChanged,
    Notif.divineMightChanged,
    Notif.formationChanged,
    Notif.petChanged,
    Notif.realmChanged,
];

/** Who the player is, and the levels of what can grow. */
export class RolePop_zt extends StatePage {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.inherit, gd.player, gd.union, gd.guanzhi, gd.douqi);
        this.bindSubject(gd.zhuansheng, gd.shenwei, gd.zhenfa, gd.chongWu);
        this.describeOwn();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showNews);
    }

    private showNews(): void {
        this.updateOtherInfo();
        this.describeOwn();
    }

    private describeOwn(): void {
        const { career, level } = gd.player;
        const { unionName } = gd.union;
        // Rank and spirit are keys into cm.guanzhi and cm.douqi; where no row is found, describe
        // writes the word for none.
        this.describe({ career, level, unionName, rank: gd.guanzhi.guanzhiLevel, spirit: gd.douqi.cfgId });
    }

    protected override groups(): StateLine[][] {
        const { shenWeiLV, zhenFaLV, chongWuLV, curJingJieLevelId } = gd.player;
        // The order matters, since conditions are matched by index: with "a#b", a governs the
        // first line and b all four blessings. A group inserted in between shifts the conditions
        // of those after it.
        return [
            [['飞　　升  :', Lang.get('{0}转', gd.zhuansheng.lv || 0)]],
            blessings(type => gd.inherit.getLvByType(type)),
            [['混沌等级  :', levels(shenWeiLV)]],
            [['魂　　环  :', levels(zhenFaLV)]],
            [['侠　　侣  :', levels(chongWuLV)]],
            [['羽　　化  :', cm.jingjie[curJingJieLevelId]?.levelinfo || Lang.get('筑基零阶')]],
        ];
    }
}
