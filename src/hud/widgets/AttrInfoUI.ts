import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { globalNumber, globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { StringUtil } from '#core/StringUtil';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const LINE = 20;
/** Longer figures get smaller. */
const ROOM = 84;
const [RECYCLING, DROPS] = [43448, 43288];
/** Rates are kept in parts of ten thousand. */
const WHOLE = 10_000;
const RATE = { cut: 32, drop: 29, recycle: 118 } as const;
const [CUT, VAMPIRE, BLESSING] = [50, 116, 358];
/** Career -> what makes its skills stronger. */
const SKILL_HURT: Record<number, number> = { 1: 1005, 2: 1093, 3: 1095 };
const PLACE = { star: 306, usual: 280 };
const CHANGES: readonly number[] = [
    Notif.attributesChanged,
    Notif.equipChanged,
    Notif.specialEquipPageStale,
    Notif.ownBuffsChanged,
];

const { floatAdd, floatMul, floatSub } = StringUtil;

/** Six figures of the player's strength at the left edge; they can be folded away. */
export class AttrInfoUI extends skinned(UIBase, 'AttrInfoUISkin') {
    unfold = true;
    /** The map is one of the star challenges, where bosses drop only so often a day. */
    bool = false;
    readonly farmRate = new Label();
    readonly cutHurt = new Label();
    readonly cutBei = new Label();
    readonly vampirefixed = new Label();
    readonly skillHurtAdd = new Label();
    readonly recycleRatio = new Label();

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.fold, this.icon_switch);
        this.addBitmapComponent();
    }

    override refr(): void {
        super.refr();
        this.bool = false;
        this.bindSubject(gd.player, gd.arpgInst, gd.boss);
        this.updateAttr();
        this.updateZhenYan();
    }

    override update(...[id]: NotifArgs): void {
        if (CHANGES.includes(id)) this.redraw(this.updateAttr);
        else if (id === Notif.bossDropCountsChanged) this.redraw(this.updateZhenYan);
    }

    override onResize(): void {
        Object.assign(this, { x: mStage.safeLeft, y: this.bool ? PLACE.star : PLACE.usual });
    }

    updateAttr(): void {
        const { attribute, career } = gd.player;
        const part = (id: number): number => (attribute[id] ?? 0) / WHOLE;
        const cut = part(RATE.cut);
        this.cutBei.text = `${floatMul(cut, 100)}%`;
        this.farmRate.text = `${floatAdd(100, floatMul(part(RATE.drop), 100))}%`;
        this.cutHurt.text = Html.numToWan7(Math.trunc(floatMul(floatAdd(cut, 1), attribute[CUT] ?? 0)));
        this.vampirefixed.text = attribute[VAMPIRE] ?? 0;
        this.skillHurtAdd.text = `${floatMul(part(SKILL_HURT[career] ?? 0), 100)}%`;
        this.recycleRatio.text = this.sixth();
    }

    /** How many drops of bosses are left today. */
    updateZhenYan(): void {
        this.bool = gd.zhanXingData.mapIdArray.includes(gd.map.curMapId);
        this.gro_zy.visible = this.bool;
        const left = Math.trunc(globalNumber(DROPS)) - (gd.boss.bossDropCount[1]?.count ?? 0);
        this.txt_count.text = Lang.get('{0}次', Math.max(0, left));
        this.onResize();
    }

    private sixth(): string {
        const { attribute } = gd.player;
        if (!hasBlessing())
            return `${floatAdd(100, floatMul(floatSub((attribute[RATE.recycle] ?? 0) / WHOLE, 1), 100))}%`;
        const value = attribute[BLESSING] ?? 0;
        return CommonUtils.simplifyAttr.includes(BLESSING) ? Html.numToWan7(value) : String(value);
    }

    private addBitmapComponent(): void {
        const { farmRate, cutHurt, cutBei, vampirefixed, skillHurtAdd, recycleRatio } = this;
        [farmRate, cutHurt, cutBei, vampirefixed, skillHurtAdd, recycleRatio].forEach((label, line) => {
            Object.assign(label, {
                style: TextStyle.plain,
                size: 18,
                stroke: 2,
                wrap: false,
                width: ROOM,
                y: LINE * line,
            });
            this.bit_gro.addChild(label);
        });
        this.img_recycle.text = Lang.get(hasBlessing() ? '天命加成' : '回收加成');
    }

    private fold(): void {
        this.unfold = !this.unfold;
        this.icon_switch.icon.source = this.unfold ? 'btn_btn_2' : 'btn_btn_1';
        this.icon_switch.x = this.unfold ? this.attr_gro.width : 0;
        this.attr_gro.visible = this.unfold;
    }
}

/** In place of the recycling rate, the sixth line shows a blessing. */
const hasBlessing = (): boolean => Logic.checkCondition(globalText(RECYCLING));
