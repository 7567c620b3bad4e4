import { MovieClip } from '#kit/MovieClip';
import { BagEquipRender } from './BagEquipRender';

const CLIP = 'resource/assets/eff/receive';
const CLIP_SIZE = 64;

/** A reward that glows while it can be taken. */
export class ReceiveEffItemRender extends BagEquipRender {
    private _eff_receive: MovieClip | null = null;

    addReceiveEff(): void {
        if (this._eff_receive) return;
        const { width, height } = this.bgImg;
        const clip = Object.assign(new MovieClip(CLIP), { x: -90, y: -90, blendMode: 'add' });
        Object.assign(clip, { scaleX: width / CLIP_SIZE, scaleY: height / CLIP_SIZE });
        this._eff_receive = this.mainGroup.addChild(clip);
        clip.play();
    }

    clearReceiveEff(): void {
        this._eff_receive?.dispose();
        this._eff_receive = null;
    }
}
