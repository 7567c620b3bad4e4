/*
 * Lists the leader bosses whose condition is met and shows the chosen one's monsters and maps.
 * refr picks a row, guided by the window's arguments; choose fills the two stages and the map list
 * and sends a request for the row's type. When bossMapCountsChanged arrives, the map list alone is
 * built again.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { destinationsOf } from '../lists/destinations';
import { standIn } from '../lists/monsterStage';
import { type BossRow, Category, rowsOf } from '../model/bossRows';

/** Most bosses that a level shows side by side. */
const STAGES = [0, 1];

/** Leader bosses by level: who they are, and on which maps they live. */
export class BossShouLingPop extends skinned(PopUpBase, 'BossShouLingPopSkin') {
    selectcfg: BossRow | null = null;
    /**
     * One animation per stage, kept from row to row and owned by this window until dispose.
     */
    private readonly animations = STAGES.map(() => new UIMonsterAnimation());

    override myCreated(): void {
        super.myCreated();
        this.hold(this.level_list.onItemTap(row => this.choose(row as BossRow)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xuanShang);
        const rows = rowsOf(Category.leader).filter(({ condition }) => Logic.checkCondition(condition));
        const [, type, monster] = this.opd.args.map(Number);
        this.level_list.items = rows;
        // Either argument is enough: the first row of that type, or with that monster among its
        // showid, is chosen. If none fits, the first row is.
        const wanted = rows.find(row => row.type === type || readNumbers(row.showid).includes(monster ?? 0));
        const first = wanted ?? rows[0];
        if (first) this.choose(first);
        // The chosen row may lie outside the visible part of the list.
        this.level_list.reveal(this.level_list.selectedIndex);
    }

    override update(id: number): void {
        if (id === Notif.bossMapCountsChanged) this.redraw(this.setmap);
    }

    override dispose(): void {
        super.dispose();
        for (const animation of this.animations) animation.dispose();
    }

    private choose(row: BossRow): void {
        this.selectcfg = row;
        this.level_list.selectedIndex = this.level_list.items.getItemIndex(row);
        const monsters = readNumbers(row.showid);
        for (const at of STAGES) {
            // A row with one monster gives 0 for the second stage, which hides it and empties its
            // name, so nothing of the previous row stays.
            const monsterId = monsters[at] ?? 0;
            this.part(Group, `grp_mon${at}`).visible = monsterId > 0;
            this.part(Label, `txt_name${at}`).text = cm.getMonsterConfig(monsterId)?.name ?? '';
            const animation = this.animations[at];
            if (animation) standIn(this.part(Group, `model_grp${at}`), animation, monsterId);
        }
        this.setmap();
        XuanshangModel.ins().send3(row.type);
    }

    private setmap(): void {
        // The notice can come while no row is chosen, as when no boss meets its condition.
        if (!this.selectcfg) return;
        const { open, closed } = destinationsOf(this.selectcfg);
        // Maps that are open come before closed ones, whatever their order in the row.
        this.boss_list.items = [...open, ...closed];
    }
}
