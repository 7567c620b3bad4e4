/*
 * Lists the learnt active skills and lets the player drag them onto keys, which are drawn twice,
 * as a fan and as a ring, side by side in one scroller. A drag ends as a dragReleased event, which
 * drop turns into a request through putOnKey or clearKey. The keys are not changed at that point;
 * they are redrawn when shortcutKeysChanged arrives. Which order is in view follows the skillWheel
 * setting, written by the two buttons.
 */
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Notif, type NotifArgs } from '#core/Notif';
import { Setting } from '#core/registries/Setting';
import { writeSetting } from '#core/writeSetting';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { DragEventData } from '#ui/drag/DragEventData';
import { UIBase } from '#ui/UIBase';
import { getCircularPoint, type Point } from './circle';
import { H5SkillShortCutRender } from './H5SkillShortCutRender';
import { clearKey, FROM_SKILLS, putOnKey } from './keys';

const LARGE = 1.3;
const SLIDE = 200;

/** The learnt skills, and the keys of the main screen on which they are put. */
export class H5SkillPanel extends skinned(UIBase, 'H5SkillPanelSkin') {
    /** How far the ring lies beside the fan. */
    readonly scroll1Width = 377;
    /** The cells of the fan, then those of the ring. */
    private keys: H5SkillShortCutRender[] = [];

    override myCreated(): void {
        super.myCreated();
        this.initShortCutBtns();
        this.scroller1.bars = 'off';
        this.addAutoEventListener(() => this.choose(true), this.btn_showCircle);
        this.addAutoEventListener(() => this.choose(false), this.btn_showAll);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.skill, gd.player);
        // Paired with the removal in closed, so that a closed page does not answer drags.
        GameEventCenter.Instance.addListener(GameEvent.dragReleased, this);
        // On opening the page stands in place at once; a later change of the setting slides.
        this.showOrder(0);
        this.showKeys();
    }

    override update(...[id, setting]: NotifArgs): void {
        if (id === Notif.shortcutKeysChanged) this.redraw(this.showKeys);
        else if (id === Notif.skillsChanged) this.redraw(this.showMySkill);
        else if (id === Notif.settingChanged && setting === Setting.skillWheel) this.showOrder(SLIDE);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        // The event also reports drags that began elsewhere, so the origin is checked before
        // anything is put on a key.
        if (id === GameEvent.dragReleased && data instanceof DragEventData && data.from === FROM_SKILLS)
            this.drop(data);
    }

    override closed(): void {
        super.closed();
        GameEventCenter.Instance.removeListener(GameEvent.dragReleased, this);
    }

    /** The learnt skills that the player casts himself. */
    showMySkill(): void {
        const skills = Object.values(gd.skill.roleSkillObject?.skillDic ?? {}).filter(
            ({ skillId, level }) => level > 0 && !gd.skill.checkPassiveSkill(skillId),
        );
        this.list_skill.items = skills;
        this.txt_none.visible = !skills.length;
    }

    /** Both orders of the keys; they run clockwise around the large one, as on the main screen. */
    private initShortCutBtns(): void {
        const clockwise = (points: Point[]): Point[] => points.reverse();
        // Nine points lie 40 degrees apart: 325, 285, 245, 205, 165 and so on. The slice keeps 285
        // to 165, and reversing gives 165 to 285, from the left up over the top. With the centre
        // and four outer places the fan has nine keys, as many as the ring.
        const inner = getCircularPoint(116, 9, 325, 250, 250).slice(1, 5);
        const outer = getCircularPoint(200, 14, 260, 250, 250).slice(0, 4);
        const ring = getCircularPoint(110, 8, -67.5, 168, 168);
        this.addKeys(this.grp_skill_l, [{ x: 258, y: 258 }, ...clockwise(inner), ...clockwise(outer)]);
        this.addKeys(this.grp_skill_r, [{ x: 168, y: 168 }, ...clockwise(ring)]);
    }

    private addKeys(group: Group, places: readonly Point[]): void {
        for (const [at, { x, y }] of places.entries()) {
            const key = group.addChild(new H5SkillShortCutRender());
            const scale = at ? 1 : LARGE;
            // The name is the key's index: showKeys looks it up and drop turns it back into a
            // number. Both orders count from the same start, so equal places stand for the same
            // key.
            key.name = String(gd.player.mSkillHandKeyStartIndex + at);
            this.keys.push(Object.assign(key, { x, y, scaleX: scale, scaleY: scale }));
        }
    }

    private showKeys(): void {
        for (const key of this.keys) key.data = gd.player.mSkillHandDic[key.name] ?? null;
        this.showMySkill();
    }

    private showOrder(ms: number): void {
        // Anything but true, a missing value included, shows the fan.
        const isOnWheel = gd.player.getSetState(Setting.skillWheel) === true;
        this.btn_showCircle.visible = !isOnWheel;
        this.btn_showAll.visible = isOnWheel;
        this.scroller1.scrollTo({ x: isOnWheel ? this.scroll1Width : 0 }, ms);
    }

    private choose(isOnWheel: boolean): void {
        // Moves nothing itself; update slides the page when it hears of the changed setting.
        writeSetting(Setting.skillWheel, { state: isOnWheel });
    }

    /** A skill was let go: on a key, or beside all of them, which takes it off its key. */
    private drop({ targetData: { id, index }, stopP: { x, y } }: DragEventData): void {
        // One order lies outside the visible part, so without asking the scroller first a release
        // beside it could hit a key that is out of sight.
        const key = this.scroller1.isAt(x, y) ? this.keys.find(each => each.isAt(x, y)) : undefined;
        if (key) putOnKey(id, Number(key.name));
        else if (index !== undefined) clearKey(index);
    }
}
