import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Group } from '#kit/Group';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { standIn } from '../lists/monsterStage';
import { firstNumber } from '../model/monsters';
import { BossMapPanel } from './BossMapPanel';
import { BossShenWeiHead, type Head } from './BossShenWeiHead';
import { returnOn } from './returns';

interface Parts {
    head_list: List;
    grp_model: Group;
}

/** Bosses of one kind, map by map: a column with the heads of those who live on the chosen one. */
export abstract class BossHeadPanel extends needs<Parts>()(BossMapPanel) {
    private readonly animation = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this.head_list.itemRenderer = BossShenWeiHead;
        this.hold(this.head_list.onItemTap((_head, { index }) => this.onClickHead(index)));
    }

    override update(id: number, data?: unknown): void {
        const isAboutMap = (data as { mapId?: number } | undefined)?.mapId === this.mapId;
        if (id === Notif.mapBossesArrived && isAboutMap) this.redraw(this.updateTime);
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    protected override showMap(): void {
        super.showMap();
        this.updateTime();
        this.updateModel();
        this.later(0, () => this.head_list.reveal(this.headIndex));
    }

    protected updateModel(): void {
        standIn(this.grp_model, this.animation, firstNumber(this.chosen?.showid));
    }

    private onClickHead(index: number): void {
        if (index === this.headIndex) return;
        this.headIndex = this.head_list.selectedIndex = index;
        this.updateInfo();
        this.updateModel();
    }

    private updateTime(): void {
        const isTold = gd.arpgInst.monsterPanelInfo2[this.mapId] !== undefined;
        this.head_list.items = this.rows.map(
            (row): Head => ({ row, backAt: isTold ? returnOn(this.mapId, row) : undefined }),
        );
        this.head_list.selectedIndex = this.headIndex;
    }
}
