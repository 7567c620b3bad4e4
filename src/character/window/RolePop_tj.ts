import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { hasWindow } from '../hasWindow';
import { dressLikeOwn, FEET } from './ownFigure';
import { WornTaps } from './WornTaps';
import { wornCell } from './wornCells';

const SPIRIT_CONDITION = 43045;
/** Spirit pieces, and what the character shows them in place of. */
const SPIRIT_WEAPON = { position: 701, covers: 1 };
const SPIRIT_CLOTHES = { position: 702, covers: 5 };
const SPIRITS = [SPIRIT_WEAPON, SPIRIT_CLOTHES];

/** Special rings and spirit pieces, and the character that wears them. */
export class RolePop_tj extends skinned(UIBase, 'RolePop_tjSkin') {
    private readonly taps = new WornTaps(this);
    /** The character. */
    model: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.model = Object.assign(new UIPlayerAnimation(this.roleGro), FEET);
        for (const list of [this.equipItems, this.fulingItems] as List<GridData>[])
            this.hold(list.onItemTap((piece, { event }) => this.taps.tap(piece, event.x, event.y)));
        this.addAutoEventListener(() => uim.showOrHide(UIType.RoleLongZhuangPop), this.btn_sq);
        this.addAutoEventListener(() => uim.showOrHide(UIType.RoleKingShenQiPop), this.btn_king);
        this.hold(this.btn_select.onTap(() => this.clip()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        const condition = globalText(SPIRIT_CONDITION);
        this.fulingItems.visible = condition !== '' && Logic.checkCondition(condition);
        this.btn_sq.visible = hasWindow(UIType.RoleLongZhuangPop);
        this.btn_king.visible = hasWindow(UIType.RoleKingShenQiPop);
        this.clip();
        this.updateEquip();
    }

    override update(id: number): void {
        if (id === Notif.equipChanged || id === Notif.specialEquipPageStale) this.redraw(this.updateEquip);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    override dispose(): void {
        this.model?.dispose();
        super.dispose();
    }

    updateEquip(): void {
        this.fulingItems.items = SPIRITS.map(({ position }) => wornCell(position));
        this.equipItems.items = gd.player.tejieEquipIndex_7.map(wornCell);
        const worn = SPIRITS.flatMap(({ position, covers }) => {
            const piece = gd.player.equipInfo[position];
            return piece ? [[covers, piece.itemId] as const] : [];
        });
        if (this.model) dressLikeOwn(this.model, Object.fromEntries(worn));
    }

    /** Large looks reach over the edge unless they are cut off there. */
    private clip(): void {
        const { selected } = this.btn_select;
        this.model_rect.visible = selected;
        this.roleGro.mask = selected ? this.model_rect : null;
    }
}
