import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ExternalMessageID, PlatformManager } from '#core/PlatformManager';
import { UIType } from '#core/registries/UIType';
import { js_gameVars, qufu } from '#core/settings';
import { UIData } from '#core/UIData';
import { flipSetting, writeSetting } from '#core/writeSetting';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UserModel } from '#net/messages/groups/UserModel';
import { clock } from '#platform/clock';
import { filters } from '#platform/filters';
import { http } from '#platform/http';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { VIEW_SCALE } from '../model/viewScale';
import { PersonalInfoPages } from './PersonalInfoPages';
import { SettingSlider } from './SettingSlider';

const [MUTE, MUSIC, EFFECTS] = [1121, 1162, 1163];
const SWITCH_ROLE = 181;
const DOCUMENTS = ['Agreement', 'Privacy', 'Childrenprivacy', 'Thirdparty'] as const;
type Document = (typeof DOCUMENTS)[number];
/** The views, by their least number; the usual one first. */
const [NEAR, MIDDLE, FAR] = [1, 2, 3];

/** The basic settings: sound, view, account and agreements. */
export class SystemSet_jc extends skinned(UIBase, 'guajiSkinrenderjichu') {
    /** The agreements, once they have been fetched. */
    obj: Partial<Record<Document, string>> | null = null;
    readonly screenScaleKey = VIEW_SCALE;
    private sliders: SettingSlider[] = [];
    private info: PersonalInfoPages | null = null;

    override myCreated(): void {
        super.myCreated();
        this.sliders = [
            new SettingSlider(this.slider_music, this.txt_music, MUSIC, value => Lang.get('背景音量{0}%', value)),
            new SettingSlider(this.slider_effect, this.txt_effect, EFFECTS, value => Lang.get('特效音量{0}%', value)),
        ];
        this.info = new PersonalInfoPages(this);
        this.hold(this.list_view.onItemTap((_, { index }) => this.updateChooseList(index + 1)));
        const native = (name: string) => () => PlatformManager.Instance.sendReqToNative(name);
        this.addAutoEventListener(() => flipSetting(MUTE), this.check_mute);
        this.addAutoEventListener(this.switchRole, this.btn_switch);
        this.addAutoEventListener(() => uim.show(UIType.FuliPopKey), this.btn_gift);
        this.addAutoEventListener(() => uim.show(UIType.InviteCodeAlert), this.btn_invite);
        this.addAutoEventListener(native(ExternalMessageID.REQ_CANCEL_ACCOUNT), this.btn_cancel);
        this.addAutoEventListener(native(ExternalMessageID.REQ_HAO_PING_YOU_LI), this.btn_good);
        this.addAutoEventListener(native(ExternalMessageID.REQ_HUA_WEI_SHE_QU), this.btn_huawei);
        for (const key of DOCUMENTS) {
            const label = this.part(Label, `txt_${key}`);
            const text = String(qufu[key] ?? '');
            label.runs = [{ text, underline: true }];
            label.visible = text !== '';
            this.addAutoEventListener(() => this.readDocument(key), label);
        }
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.showSystem();
        this.info?.changeShowPage();
        const isOffered = (name: string): boolean => (qufu[name] as { show?: unknown } | undefined)?.show === '1';
        this.btn_invite.visible = Boolean(gd.fuli.showInviteCodeBtn) && !js_gameVars.iosGs;
        this.btn_gift.visible = !js_gameVars.iosGs && hasView(UIType.FuliPopKey);
        this.btn_cancel.visible = isOffered('cancelaccount');
        this.btn_personal.visible = isOffered('personal');
        this.btn_good.visible = isOffered('good');
        this.btn_huawei.visible = isOffered('huawei');
    }

    override update(id: number): void {
        if (id === Notif.settingChanged) this.redraw(this.showSystem);
    }

    override closed(): void {
        super.closed();
        this.obj = null;
        uim.hide(UIType.InviteCodeAlert);
    }

    /** Sound and view, as far as the server has told the settings. */
    private showSystem(): void {
        const { settingDic } = gd.player;
        if (!Object.keys(settingDic).length) return;
        for (const slider of this.sliders) slider.show();
        this.check_mute.data = { id: MUTE, str: Lang.get('静音') };
        const isMute = settingDic[MUTE]?.state;
        for (const slider of [this.slider_music, this.slider_effect]) slider.filters = isMute ? [filters.gray] : null;
        this.updateChooseList();
    }

    /** Marks the view that is set, or sets and marks the one that the player has chosen. */
    private updateChooseList(choice = 0): void {
        const setting = gd.player.settingDic[this.screenScaleKey];
        const { value } = setting ?? { value: 50 };
        if (choice && setting) writeSetting(this.screenScaleKey, { value: Math.max(150 - 50 * choice, 0) });
        const select = choice || (value > 75 ? NEAR : value < 25 ? FAR : MIDDLE);
        this.list_view.items = [NEAR, MIDDLE, FAR].map(index => ({ index, select }));
    }

    private switchRole(): void {
        AlertDialog.showAlertById(
            SWITCH_ROLE,
            new CallBack3((answer: number) => {
                if (AlertDialog.isAgreed(answer)) UserModel.ins().send7();
            }),
        );
    }

    private readDocument(key: Document): void {
        if (this.obj) return this.showDocument(key);
        const address = `${js_gameVars.qufuList}agreement/agreement_${js_gameVars.appid}.txt?v=${clock.date}`;
        http.text(address, text => {
            if (!this.inView) return;
            if (!text) return ncm.err(Lang.get('加载失败，请稍后再试'));
            this.obj = parse(text);
            this.showDocument(key);
        });
    }

    private showDocument(key: Document): void {
        const text = this.obj?.[key];
        if (text) uim.showOrHide(UIType.UserTipsDialog, new UIData(0, text, `《${qufu[key]}》`, key === 'Privacy'));
        else ncm.err(Lang.get('暂无内容'));
    }
}

function parse(text: string): Partial<Record<Document, string>> {
    try {
        return JSON.parse(text) ?? {};
    } catch {
        return {};
    }
}
