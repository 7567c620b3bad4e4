/*
 * Shows what a ticket leads to, with the boss, the rules and the drops, and lets the player start
 * the fight. A refresh forgets the earlier choice and picks a row anew by the ticket in opd.data;
 * news of the activity or the bag repeats the choice while the window is open. The chosen row is
 * kept, since the button later sends the id of exactly that row.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { type HeavenDrop, YuanBaoTianTangItem1 } from './YuanBaoTianTangItem1';

const ACTIVITY = 19858;
const NEWS: readonly number[] = [Notif.ingotHeavenChanged, Notif.bagChanged];

/** What a ticket to the treasure heaven leads to. `data`: the ticket. */
export class YuanBaoTianTang1 extends skinned(PopUpBase, 'YuanBaoTianTang') {
    private heaven: Row<'heaven'> | null = null;
    private readonly boss = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = YuanBaoTianTangItem1;
        this.addAutoEventListener(this.fight, this.btn_goFight);
        this.onDispose(() => this.boss.dispose());
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.bag);
        this.heaven = null;
        this.showHeaven();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showHeaven);
    }

    private showHeaven(): void {
        const rows = Object.values(cm.heaven).filter(({ useItem }) => useItem === Number(this.opd.data));
        // Several rows may share a ticket, and the last open one wins: if rows 1 and 2 of three
        // pass their conditions, row 2 is taken.
        const open = rows.filter(({ conditions }) => Logic.checkCondition(conditions)).pop();
        // When no row is open, the one already on show stays; on the first draw the ticket's first
        // row stands in.
        this.heaven = open ?? this.heaven ?? rows[0] ?? null;
        const { heaven } = this;
        this.btn_goFight.visible = heaven !== null;
        if (!heaven) return;
        this.text_name.text = heaven.boss;
        // mapExist counts seconds: 5400 gives 90 minutes and 100 gives 1.7. Number drops the ".0"
        // that toFixed leaves.
        this.txt_rules.text = Lang.get(
            '开启后持续{0}分钟，期间可从主界面随时进入。首领倒下，宝库随即关闭。',
            Number((heaven.mapExist / 60).toFixed(1)),
        );
        // Entries are parted by &, and numbers missing from one become 0. All that an entry's item
        // or box yields carries the entry's mark.
        this.list_item.items = heaven.zonesRate.split('&').flatMap((entry): HeavenDrop[] => {
            const [id = 0, count = 0, mark = 0] = readNumbers(entry);
            return BoxUtil.getItemOrBox(`${id}#${count}`).map(item => ({ item, mark }));
        });
        const { width, height } = this.model_gro;
        Object.assign(this.boss, { x: Math.floor(width / 2), y: height });
        // The model is set up again only when its id differs, so repeated news leaves the running
        // animation alone.
        if (this.boss.config?.id !== heaven.model)
            this.boss.init(this.model_gro, heaven.model, Action.stand, DirectionType.DOWN);
    }

    private fight(): void {
        if (!this.heaven) return;
        ActivityModel.ins().send219(ACTIVITY, this.heaven.id);
        this.closeUI();
        uim.hide(UIType.BagPop);
    }
}
