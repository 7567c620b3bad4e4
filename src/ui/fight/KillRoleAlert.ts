/*
 * Shows a window with two tabs, players and monsters, and keeps it in place on the screen. A tab
 * change goes through choose to the TargetList, which refreshes the rows and then calls back to
 * update the count and the position. The position therefore follows the list's refreshes as well
 * as a resize. The chosen tab is remembered in gd.player, from where refr takes it.
 */
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { gameArea } from '../gameArea';
import { ItemPrompt } from '../slots/ItemPrompt';
import { UIBase } from '../UIBase';
import { TargetList } from './TargetList';
import { countTargets } from './targets';

/** So many targets are told as a number, too. */
const CROWD = 3;
const GAP = 10;

/** Picks somebody to fight: players or monsters around the own player. It stands at the button that opened it. */
export class KillRoleAlert extends skinned(UIBase, 'KillRoleAlertSkin') {
    private targets: TargetList | null = null;

    override myCreated(): void {
        super.myCreated();
        this.targets = new TargetList(this, this.list, this.txt_none, () => {
            this.updateAllNum();
            this.updatePos();
        });
        this.addAutoEventListener(() => this.choose(false), this.btn_ren);
        this.addAutoEventListener(() => this.choose(true), this.btn_guai);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.choose(gd.player.killMonsterSet);
    }

    override onResize(): void {
        this.updatePos();
    }

    updateAllNum(): void {
        const count = countTargets();
        // The count covers all living targets, also those beyond the few that the list shows.
        this.grp_all.visible = count >= CROWD;
        this.txt_all.text = Lang.get('附近目标：{0}', count);
    }

    updatePos(): void {
        const { point } = (this.opd.data as { point?: { x: number; y: number } } | undefined) ?? {};
        const { width, height } = gameArea();
        const offers = baseLayer.getLayerByUIType(UILayer.offers).children.filter(view => view instanceof ItemPrompt);
        // This is the right edge of the window. A point at x 1000 gives 1030, but an offer at x
        // 982 pulls it to 982, so that the window ends where the leftmost offer begins.
        const right = Math.min(point ? point.x + 30 : width - 50, ...offers.map(({ x }) => x));
        const x = right - this.bg.width;
        this.validate(); // above a button it stands by its height
        const beside = Capability.mobileUI ? 80 - 30 : -this.height - GAP; // the mouse has other buttons below
        const y = point ? point.y + beside : height - 80 - 250;
        // The outer maximum wins when the window is taller than the area: the top stays in view
        // and the bottom is cut off.
        Object.assign(this, { x: Math.max(0, x), y: Math.max(0, Math.min(y, height - this.height)) });
    }

    private choose(monsters: boolean): void {
        this.btn_guai.selected = monsters;
        this.btn_ren.selected = !monsters;
        this.img_ren.source = monsters ? 'killR_wj2' : 'killR_wj1';
        this.img_guai.source = monsters ? 'killR_gw1' : 'killR_gw2';
        this.targets?.follow(monsters);
    }
}
