import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { MovieClip } from '#kit/MovieClip';
import { SlaveModel } from '#net/messages/groups/SlaveModel';
import type { BottomBar } from './BottomBar';

const [FOLLOW, FIGHT, LOCK, REST] = [1, 2, 3, 4];
const SWEEP = { path: 'resource/assets/eff/gameui/H5SkillCdEff', rate: 0.6, scale: 0.65 };

/** The creature that the player has summoned: what it does, its orders, and when it can be summoned again. */
export class Creature {
    cdEff: MovieClip | null = null;
    private pet_t: (() => void) | null = null;

    constructor(private readonly bar: BottomBar) {}

    init(): void {
        const { btn_pet, btn_pet_flow, btn_pet_fight, btn_pet_suo, btn_pet_rest, petStateBtnGro } = this.bar;
        const order = (kind: number) => (): void => {
            SlaveModel.ins().send1(kind);
            if (kind !== REST) petStateBtnGro.visible = false;
        };
        btn_pet.onTap(() => {
            petStateBtnGro.visible = !petStateBtnGro.visible;
        });
        btn_pet_flow.onTap(order(FOLLOW));
        btn_pet_fight.onTap(order(FIGHT));
        btn_pet_suo.onTap(order(LOCK));
        btn_pet_rest.onTap(order(REST));
    }

    updateSlave(): void {
        const { SlaveState } = gd.arpgInst;
        this.bar.petStateBtnGro.visible = false;
        this.bar.grp_petBtns.visible = SlaveState !== 0;
        if (SlaveState) this.bar.img_petState.source = `word_zhaohuanwu_0${SlaveState}`;
    }

    /** It has fallen, and comes back at this second of the server. */
    updateSlaveReliveTime(endTime: number): void {
        this.pet_t?.();
        this.clear();
        if (endTime <= Math.floor(DateUtil.serverNow() / 1000)) return;
        const { grp_petBtns, img_petState, txt_pet_t } = this.bar;
        img_petState.visible = false; // the seconds stand in its place
        const clip = Object.assign(new MovieClip(SWEEP.path), { scaleX: SWEEP.scale, scaleY: SWEEP.scale });
        this.cdEff = grp_petBtns.addChildBelow(clip, txt_pet_t);
        clip.rate = SWEEP.rate;
        clip.play(1, () => this.clearClip());
        this.pet_t = this.bar.countDown(
            endTime,
            left => {
                txt_pet_t.text = left;
            },
            () => this.clear(),
        );
    }

    private clear(): void {
        this.clearClip();
        this.bar.img_petState.visible = true;
        this.bar.txt_pet_t.text = '';
    }

    private clearClip(): void {
        this.cdEff?.dispose();
        this.cdEff = null;
    }
}
