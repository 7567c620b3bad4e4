import type { In } from '#core/contracts/messages';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { danText, portraitOf, winRate } from './fighters';

export interface Seeker {
    /** Who stands here already. */
    player: In<126018>['playerBean'];
    /** Somebody is looked for. */
    isSearching: boolean;
}

const CAREERS = 3;
const FACES = 2 * CAREERS;
/** How long a face stays, in ms: at least, and how much longer at most. */
const SHOWN = { least: 200, more: 200 };

/** A place in the own team: the player, or faces that come and go while somebody is looked for. */
export class XiuLuoPiPeiPopItem extends skinned(ItemRendererBase<Seeker>, 'XiuLuoPiPeiPopSkin.list_seeker') {
    private face = -1;
    private stop = (): void => {};

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { player, isSearching } = data;
        this.stop();
        this.img_head.visible = player !== null || isSearching;
        this.label_search.visible = isSearching;
        this.label_phase.text = player ? danText(player.dan, player.stars) : '';
        this.label_winRate.text = player ? `${Lang.get('胜率:  ')}${winRate(player)}` : '';
        this.label_name.text = player ? player.roleName : Lang.get('虚位以待');
        if (player) this.img_head.source = portraitOf(player);
        else if (isSearching) this.nextFace();
    }

    /** Never the same face twice in a row. */
    private nextFace(): void {
        const face = Math.floor(FACES * Math.random());
        this.face = face === this.face ? (face + 1) % FACES : face;
        this.img_head.source = portraitOf({ job: 1 + Math.floor(this.face / 2), sex: 1 + (this.face % 2) });
        this.stop = this.later(SHOWN.least + SHOWN.more * Math.random(), () => this.nextFace());
    }
}
