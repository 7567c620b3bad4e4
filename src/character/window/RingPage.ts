import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { FEET } from './ownFigure';

const SPIRIT_CONDITION = 43045;
/** Positions of spirit pieces, and of what the character shows them in place of. */
const SPIRITS = [
    { position: 701, covers: 1 },
    { position: 702, covers: 5 },
];

/** Special rings and spirit pieces, and the character that wears them. */
export abstract class RingPage extends skinned(UIBase, 'RolePop_tjSkin') {
    /** Windows with dragon outfits and with glory crystals. */
    protected abstract readonly sets: { dragon: number; glory: number };
    private model: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.model = Object.assign(new UIPlayerAnimation(this.roleGro), FEET);
        this.addAutoEventListener(() => uim.showOrHide(this.sets.dragon), this.btn_sq);
        this.addAutoEventListener(() => uim.showOrHide(this.sets.glory), this.btn_king);
        this.hold(this.btn_select.onChange(isOn => this.clip(isOn)));
    }

    override refr(): void {
        super.refr();
        const condition = globalText(SPIRIT_CONDITION);
        this.fulingItems.visible = condition !== '' && Logic.checkCondition(condition);
        this.btn_sq.visible = hasWindow(this.sets.dragon);
        this.btn_king.visible = hasWindow(this.sets.glory);
        this.updateEquip();
    }

    override closed(): void {
        super.closed();
        for (const set of Object.values(this.sets)) uim.hide(set);
    }

    override dispose(): void {
        this.model?.dispose();
        super.dispose();
    }

    updateEquip(): void {
        const spirits = SPIRITS.map(({ position }) => this.cellOf(position));
        this.fulingItems.items = spirits;
        this.equipItems.items = gd.player.tejieEquipIndex_7.map(position => this.cellOf(position));
        const covers = SPIRITS.flatMap(({ covers }, at) => {
            const { itemId = 0 } = spirits[at] ?? {};
            return itemId ? [[covers, itemId] as const] : [];
        });
        if (this.model) this.dress(this.model, Object.fromEntries(covers));
    }

    protected abstract cellOf(position: number | null): GridData;
    /** `spirits`: position -> the spirit piece that is seen there. */
    protected abstract dress(model: UIPlayerAnimation, spirits: Record<number, number>): void;

    /** Large looks reach over the edge unless they are cut off there. */
    private clip(isOn: boolean): void {
        this.model_rect.visible = isOn;
        this.roleGro.mask = isOn ? this.model_rect : null;
    }
}
