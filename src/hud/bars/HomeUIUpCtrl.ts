import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { mum, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { writeSetting } from '#core/writeSetting';
import { BitmapLabel } from '#kit/BitmapLabel';
import type { Button } from '#kit/Button';
import { skinned } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { input } from '#platform/input';
import { gameArea } from '#ui/gameArea';
import { hasView } from '#ui/hasView';
import { PcKeyCode } from '#ui/keys/PcKeyCode';
import { normalTips } from '#ui/tips/hoverTips';
import { registry } from '#world/ai/registry';
import { TopBar } from './TopBar';

const MODES = [0, 1, 2, 3, 4, 7, 8] as const;
/** For the player's strength. */
const ATK_ROOM = 108;
/** The condition under which the privileges are offered once, and the setting that remembers it. */
const [OFFER, OFFERED] = [43402, 3028];

/** The top bar of the mouse's screen: also the player's strength, and whom he strikes. */
export class HomeUIUpCtrl extends skinned(TopBar, 'HomeUIUpSkin') {
    readonly txt_atk = new BitmapLabel();
    msBtns: readonly Button[] = [];

    override myCreated(): void {
        super.myCreated();
        this.atk_gro.addChild(Object.assign(this.txt_atk, { prefix: 'home_up_json.atk_', letterSpacing: -2 }));
        this.msBtns = MODES.map(mode => this[`btn_ms${mode}`]);
        this.msBtns.forEach((button, at) => {
            button.name = `${MODES[at]}ms`;
        });
        this.addAutoEventListener(({ control }) => this.onChangeMS(Number.parseInt(control.name, 10)), ...this.msBtns);
        this.addAutoEventListener(() => this.showModes(!this.grp_MSBtns.visible), this.img_bgMS);
        this.addAutoEventListener(() => this.showModes(false), this.rect_outside);
        normalTips(this.btn_state, '增益');
        normalTips(this.btn_recharge, '充值');
        normalTips(this.img_bgMS, '模式切换(H)');
    }

    override refr(): void {
        super.refr();
        this.showModes(false);
        this.updateAtk();
        this.updateMS();
        this.initMengZhuLingAutoPop();
        this.hold(
            input.on('keyDown', key => {
                if (key === PcKeyCode.H && registry.own) this.showModes(!this.grp_MSBtns.visible);
            }),
        );
        mum.resiger(this);
    }

    override update(...args: NotifArgs): void {
        super.update(...args);
        const [id] = args;
        if (id === Notif.attributesChanged || id === Notif.baseInfoChanged) this.redraw(this.updateAtk);
        else if (id === Notif.fightModeChanged) this.redraw(this.updateMS);
    }

    override onResize(): void {
        super.onResize();
        mum.ressize();
    }

    updateAtk(): void {
        this.txt_atk.text = gd.player.getAtk();
        this.txt_atk.scaleX = Math.min(1, ATK_ROOM / this.txt_atk.width); // very large figures are drawn narrower
    }

    updateMS(): void {
        const { fightModel } = gd.arpgInst;
        this.img_curMS.source = `word_model_${fightModel}`;
        for (const button of this.msBtns) button.state = button.name === `${fightModel}ms` ? 'down' : 'up';
    }

    protected override recharge(): void {
        Logic.openPay();
    }

    /** They lie above the activity buttons; a click beside them closes them. */
    private showModes(visible: boolean): void {
        this.grp_MSBtns.visible = visible;
        Object.assign(this.rect_outside, { ...gameArea(), visible });
        if (visible) this.raise();
    }

    /** Asks for the mode; it shows when the server has changed it. */
    private onChangeMS(mode: number): void {
        MapModel.ins().send29(mode);
        this.showModes(false);
    }

    /** Offers the privileges once, as soon as they are open to the player. */
    private initMengZhuLingAutoPop(): void {
        if (gd.player.getSetState(OFFERED) || !hasView(UIType.MengZhuLingPop)) return;
        const stop = this.every(1000, () => {
            const condition = globalText(OFFER);
            if (!condition || !Logic.checkCondition(condition)) return;
            stop();
            uim.offer(UIType.MengZhuLingPop);
            writeSetting(OFFERED, { state: true, state1: false, value: 0, value2: 0 });
        });
    }
}
