import { gd } from '#core/gd';
import { Label } from '#kit/Label';
import { clock } from '#platform/clock';
import { registry } from '#world/ai/registry';
import { H5Shortcutkey, type KeyClip } from './H5Shortcutkey';

const [SKILL, ITEM] = [1, 2];
const COVER = { path: 'resource/assets/eff/gameui/SkillCdEff', outside: 0, scale: 72 / 54 };

const HOTKEY = { x: 4, y: -3, size: 18, stroke: 3, color: 0xfff3c4, wrap: false };

/** A square key of the mouse's screen; items and other things rest on it, too. */
export class Shortcutkey extends H5Shortcutkey {
    override readonly WIDTH = 54;
    override readonly HEIGHT = 54;
    override readonly bgSource = 'common_grid';
    override readonly iconW = 46;
    override readonly iconH = 46;
    override readonly itemScale = 1;
    protected override readonly cover: KeyClip = COVER;
    protected override readonly emptyAlpha = 0.6;

    private readonly hotkey = new Label();

    /** What presses it on the keyboard. */
    get keyName(): string {
        return this.hotkey.text;
    }

    set keyName(name: string) {
        this.hotkey.text = name;
    }

    /** Of the skill or item; 0: none. */
    get mid(): number {
        return this.mdata?.param ?? 0;
    }

    get mtype(): number {
        return this.mdata?.type ?? 0;
    }

    override initSize(): this {
        this.touchChildren = false;
        this.onTap(() => this.onClick());
        super.initSize();
        this.addChild(Object.assign(this.hotkey, HOTKEY));
        return this;
    }

    override onClick(): void {
        if (!this.mdata || !this.mid) return;
        this.showClickEff();
        gd.player.usehandyKey(this.mdata.index);
    }

    override startOwnCD(): void {
        if (this.mtype === SKILL) super.startOwnCD();
        else if (this.mid && !this.showingcd)
            this.startCD(this.mtype === ITEM ? (gd.bag.itemCDs[this.mid] ?? 0) : this.nextBlow);
    }

    override startShareCD(): void {
        if (this.mtype === SKILL) super.startShareCD();
        else if (this.mid && registry.own) this.startCD(Math.max(gd.skill.skillCDs[this.mid] ?? 0, this.nextBlow));
    }

    private get nextBlow(): number {
        return clock.now + gd.player.attIntval;
    }
}
