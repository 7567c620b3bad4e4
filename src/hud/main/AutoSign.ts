import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { PlayMode } from '#core/registries/PlayMode';
import { Setting } from '#core/registries/Setting';
import { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import { MovieClip } from '#kit/MovieClip';
import { Rect } from '#kit/Rect';
import { pickupServer } from '#world/ai/drops';
import { registry } from '#world/ai/registry';

const FOLDER = 'resource/assets/eff/';
const PICKUP_BUTTON = 34401;
/** Left of the middle, and above the lower edge; higher while the player patrols. */
const PLACE = { left: 110, above: 270, onPatrol: 320, mouse: 40 };
/** Size of the words of the sign. */
const AREA = { width: 220, height: 64 };
/** The button beside the sign. */
const HAND = { right: 180, below: 34, onPatrol: 68 };

/** Says above the bottom bar what the player does by himself: fighting, patrolling, walking to a task. */
export class AutoSign {
    autoEff: MovieClip | null = null;
    /** Picks up what lies here. */
    shiquImg: Button | null = null;
    /** The state that is shown; none before the first. */
    fightstate: number | null = null;
    /** A tap on the sign brings the player to the task's NPC at once. */
    flyshoes = true;
    jumpArea: Rect | null = null;
    private size = { width: 0, height: 0 };

    constructor(private readonly frame: Group) {}

    changeState(state: number): void {
        if (state === this.fightstate) {
            if (state === PlayMode.fight && this.autoEff?.visible && !gd.autopatrol.guajiState) this.play('zdzhandou');
            return this.place();
        }
        gd.yabiao.showAutoMark(false);
        if (state === PlayMode.byHand) this.rest();
        else this.showState(state);
        this.fightstate = state;
        this.showHand(state);
        this.place();
    }

    /** The fight without end has a sign of its own, also when it begins or ends in the middle of a fight. */
    settingChanged(id: number): void {
        if (id !== Setting.superFight || this.fightstate !== PlayMode.fight) return;
        this.showState(PlayMode.fight);
        this.showHand(PlayMode.fight);
        this.place();
    }

    onResize(width: number, height: number): void {
        this.size = { width, height };
        this.place();
    }

    private showState(state: number): void {
        this.autoEff ??= this.frame.addChild(new MovieClip());
        if (state === PlayMode.escort) {
            gd.yabiao.showAutoMark(true);
            this.rest();
        } else if (state === PlayMode.goes) this.play('zdxunlu');
        else {
            const endless = gd.player.getSettingValue(Setting.superFight);
            if (endless?.state) this.rest();
            else if (endless) this.play(gd.autopatrol.guajiState ? 'zdxunhang' : 'zdzhandou');
        }
    }

    private play(name: string): void {
        if (!this.autoEff) return;
        this.autoEff.visible = true;
        this.autoEff.source = FOLDER + name;
        this.autoEff.play();
    }

    private rest(): void {
        this.autoEff?.stop();
        if (this.autoEff) this.autoEff.visible = false;
    }

    private showHand(state: number): void {
        const isWanted =
            state === PlayMode.fight &&
            Logic.checkCondition(globalText(PICKUP_BUTTON)) &&
            gd.player.getSetState(Setting.superFight) === false;
        if (isWanted && !this.shiquImg) {
            this.shiquImg = this.frame.addChild(new Button('icon_xbzy_03'));
            Object.assign(this.shiquImg, { width: 52, height: 52 });
            this.shiquImg.onTap(() => this.showShiQu());
        } else if (!isWanted) {
            this.shiquImg?.dispose();
            this.shiquImg = null;
        }
    }

    private place(): void {
        const { width, height } = this.size;
        const isOnPatrol = gd.autopatrol.guajiState;
        const x = Math.floor(width / 2) - PLACE.left;
        const above = isOnPatrol ? PLACE.onPatrol : PLACE.above;
        const y = height - above - (Capability.mobileUI ? 0 : PLACE.mouse);
        if (this.autoEff) Object.assign(this.autoEff, { x, y });
        this.letJump(x, y);
        const below = isOnPatrol ? HAND.onPatrol : HAND.below;
        if (this.shiquImg) Object.assign(this.shiquImg, { x: x + HAND.right, y: y + below });
    }

    /** The film takes no touches: an area in its place does, while the player walks for a task. */
    private letJump(x: number, y: number): void {
        const canJump = this.fightstate === PlayMode.goes && this.flyshoes && gd.task.isIngTaskGo;
        if (canJump && !this.jumpArea) {
            this.jumpArea = this.frame.addChild(new Rect(0x000000, 0));
            this.jumpArea.onTap(() => this.transtask());
        } else if (!canJump) {
            this.jumpArea?.dispose();
            this.jumpArea = null;
        }
        if (this.jumpArea) Object.assign(this.jumpArea, { x, y, ...AREA });
    }

    /** Jumps to where the task leads. */
    private transtask(): void {
        if (gd.task.isIngTaskGo) gd.task.jumpToNpc();
    }

    private showShiQu(): void {
        const { own } = registry;
        if (own) pickupServer(own.gridX, own.gridY);
    }
}
