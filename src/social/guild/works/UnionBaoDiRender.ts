/*
 * Draws one guardian from its monster id: the name, one of two marks, the rewards and an animated
 * figure. The rewards come from a single setting and do not depend on the id, so the rows show the
 * same ones.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { BagEquipRender40 } from '#ui/slots/BagEquipRender40';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';

/**
 * The global setting that lists the reward item ids; each is shown with a count of 1.
 */
const REWARDS = 43181;
/** The one that the first mark stands for. */
const FIRST_BOSS = 246010;
/** Where it stands in its group. */
const FEET = { x: 130, y: 165 };

/** A guardian of the treasure ground, and what it leaves. */
export class UnionBaoDiRender extends skinned(ItemRendererBase<number>, 'UnionBaoDiRenderSkin') {
    /**
     * One figure belongs to the row for its whole life and is set up again with each new id.
     */
    private readonly figure = Object.assign(new UIMonsterAnimation(), FEET);

    protected override toInitUIInfo(): void {
        this.list_reward.itemRenderer = BagEquipRender40;
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_name.text = cm.getMonsterConfig(data)?.name ?? '';
        // The two marks exclude each other: any id other than FIRST_BOSS gets the second.
        this.img0.visible = data === FIRST_BOSS;
        this.img1.visible = !this.img0.visible;
        this.list_reward.items = readNumbers(globalText(REWARDS)).map(id => GridFactory.createItemGridVo(id, null, 1));
        this.figure.init(this.model_gro, data, Action.stand, DirectionType.DOWN);
    }

    protected override destroy(): void {
        // The row created the figure itself, so it also has to dispose of it.
        this.figure.dispose();
    }
}
