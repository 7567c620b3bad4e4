/*
 * Turns a thumb's drag over `rect_vir` into directions for `steer`. On touch the whole view shifts
 * so that its middle lies under the thumb; each move then measures angle and distance from that
 * middle, and release puts the view back and steers -1. `balldown` gates the moves and the
 * release. `onResize` has to measure the resting place first, since the shift is reckoned from it.
 */
import { gd } from '#core/gd';
import { late } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { onDrag } from '#kit/touch';
import { Rectangle } from '#platform/display';
import type { Touch } from '#platform/input';
import { UIBase } from '#ui/UIBase';
import { steer } from '#world/ai/steer';
import { DirectionUtil } from '#world/map/DirectionUtil';

const RUN = 2;
/** The ball steers once it is so far from the middle. */
const DEAD_ZONE = 5;
/** So far outside its rectangle the thumb still steers. */
const MARGIN = 50;
/**
 * The view's lower edge lies this far below the given height: at height 640 a view 200 high starts
 * at 450 and ends at 650.
 */
const BELOW_EDGE = 10;
const [AT_REST, HELD] = [0.65, 1];

/** The joystick: the thumb drags its ball, and the player runs there. Other fingers are free meanwhile. */
export class HomeUIVirtual extends skinned(UIBase, 'HomeUIVirtualSkin') {
    balldown = false;
    initX = 0;
    initY = 0;
    /** Where the middle rests on the stage. */
    initMainX = 0;
    initMainY = 0;
    /** The middle, and the thumb, on the stage. */
    p1 = { x: 0, y: 0 };
    readonly p2 = { x: 0, y: 0 };
    readonly circleRadius = 72;
    readonly moveRect = new Rectangle();

    override myCreated(): void {
        super.myCreated();
        // Drags are heard on `rect_vir` alone, so the picture above must not catch them.
        this.grp_container.touchEnabled = this.grp_container.touchChildren = false;
        this.hold(
            onDrag(this.rect_vir, {
                start: touch => this.ballBegin(touch),
                move: touch => this.ballMove(touch),
                end: () => this.ballEnd(),
            }),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.updateMoveState();
    }

    override update(id: number): void {
        if (id === Notif.walkModeChanged) this.updateMoveState();
    }

    override closed(): void {
        super.closed();
        // Closing in mid-drag counts as letting go, or the player would stay steered.
        this.ballEnd();
    }

    override onResize(_width: number, height: number): void {
        this.initX = mStage.safeLeft;
        this.initY = height - this.height + BELOW_EDGE;
        // Goes first: the stage positions below are measured from the place set here.
        this.changePosAndAlpha();
        const { x, y } = this.toStage(0, 0);
        Object.assign(this.moveRect, { x: x - MARGIN, y: y - MARGIN });
        Object.assign(this.moveRect, { width: this.width + 2 * MARGIN, height: this.height + 2 * MARGIN });
        const middle = this.grp_container.toStage(0, 0);
        this.initMainX = middle.x;
        this.initMainY = middle.y;
    }

    /** Shows whether the player runs or walks. */
    updateMoveState(): void {
        this.img_moveState.source = gd.map.autoMoveStep === RUN ? 'icon_runmodel_1' : 'icon_runmodel_0';
    }

    private ballBegin({ x, y }: Touch): void {
        this.balldown = true;
        this.changePosAndAlpha(x - this.initMainX, y - this.initMainY);
        // Read after the shift, so it is the middle under the thumb and not the resting one.
        this.p1 = this.grp_container.toStage(0, 0);
    }

    private ballMove({ x, y }: Touch): void {
        if (!this.balldown) return;
        const { p1, p2, moveRect, circleRadius, grp_ball } = this;
        Object.assign(p2, { x, y });
        // Outside, the ball stays put and no new direction is given, but the drag goes on and
        // steers again once the thumb is back.
        if (!moveRect.contains(x, y)) return;
        const angle = Math.atan2(p2.y - p1.y, p2.x - p1.x);
        // The ball stops at the rim while the thumb may go on: 100 to the right gives 72.
        const distance = Math.min(circleRadius, Math.hypot(p2.x - p1.x, p2.y - p1.y));
        grp_ball.x = Math.cos(angle) * distance;
        grp_ball.y = Math.sin(angle) * distance;
        if (distance <= DEAD_ZONE) return;
        gd.map.joyEnd = true;
        // Stage y grows downwards, so the sign is turned: a thumb straight above gives -90 degrees
        // from `atan2` and 90 here.
        this.moveByVirtual(DirectionUtil.getDirByAngle((-angle / Math.PI) * 180));
        const map = late.GameSceneManager.Instance.curInstance;
        if (map) Object.assign(map, { leftDown: false, moveTimeId: 0 });
    }

    private moveByVirtual(direction: number): void {
        steer(direction);
    }

    private ballEnd(): void {
        if (!this.balldown) return;
        // Cleared before the view is put back, because `changePosAndAlpha` picks the resting alpha
        // by it.
        this.balldown = false;
        this.grp_ball.x = this.grp_ball.y = 0;
        this.changePosAndAlpha();
        gd.map.joyEnd = false;
        steer(-1);
    }

    /** Moves it from where it rests; it is clearer while it is held. */
    private changePosAndAlpha(dx = 0, dy = 0): void {
        this.x = this.initX + dx;
        this.y = this.initY + dy;
        this.grp_container.alpha = this.balldown ? HELD : AT_REST;
    }
}
