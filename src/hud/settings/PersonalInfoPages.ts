import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { js_gameVars } from '#core/settings';
import { Button } from '#kit/Button';
import { http } from '#platform/http';
import { INFO_KINDS, PERIODS } from './personalInfo';
import type { SystemSet_jc } from './SystemSet_jc';

/** The pages behind the basic settings: what is kept of the player, and how often it was used. */
export class PersonalInfoPages {
    /** The kind of information, and the time, of page 2. */
    pageType = 0;
    dayType = 0;
    /** How often it was used; 0 until the web service has answered. */
    resTime = 0;
    private asked = 0;

    constructor(private readonly view: SystemSet_jc) {
        const on = (button: Button, act: () => void): void => view.addAutoEventListener(act, button);
        for (const index of INFO_KINDS.keys())
            on(view.part(Button, `btn_info${index}`), () => this.changeShowPage(2, index));
        for (const [index, { name }] of PERIODS.entries()) {
            const button = view.part(Button, `btn_period${index}`);
            button.label = name;
            on(button, () => this.changeShowPage(2, this.pageType, index));
        }
        on(view.btn_personal, () => this.changeShowPage(1));
        on(view.btn_back, () => this.changeShowPage(1));
        on(view.btn_period, () => this.changeShowPage(3, this.pageType, this.dayType));
        for (const button of [view.btn_close1, view.btn_close2, view.btn_close3])
            on(button, () => this.changeShowPage());
    }

    /** 0: the settings, 1: all kinds, 2: one of them, 3: the times to choose from. */
    changeShowPage(page = 0, kind = 0, period = 0): void {
        const { grp_page0, grp_page1, grp_page2, grp_page3 } = this.view;
        for (const [index, group] of [grp_page0, grp_page1, grp_page2, grp_page3].entries())
            group.visible = index === page;
        Object.assign(this, { pageType: kind, dayType: period });
        if (page < 2) this.resTime = 0;
        if (page !== 2) return;
        this.ShowPageDesc();
        this.askCount();
    }

    private ShowPageDesc(): void {
        const { view, resTime } = this;
        const [kind, period] = [INFO_KINDS[this.pageType], PERIODS[this.dayType]];
        if (!kind || !period) return;
        view.btn_period.label = period.name;
        view.txt2_0.text = kind.collected;
        view.txt2_1.text = kind.purpose;
        view.txt2_2.text = `${kind.name}${period.name}使用${resTime}次`;
    }

    /** Asks the web service; an answer to an earlier question is dropped. */
    private askCount(): void {
        const now = DateUtil.serverNow();
        const { platform, serverid, API_HTAPI } = js_gameVars;
        const question = ++this.asked;
        const fields = new URLSearchParams({
            pid: String(platform),
            sid: String(serverid),
            rid: gd.player.uid.toString(),
            stime: String(Math.floor((now - (PERIODS[this.dayType]?.ms ?? 0)) / 1000)),
            etime: String(Math.floor(now / 1000)),
            type: String(INFO_KINDS[this.pageType]?.type),
        });
        http.json<{ lnum?: number }[]>(`${API_HTAPI}logchat.php?${fields}`, answer => {
            if (!Array.isArray(answer) || question !== this.asked || this.view.isDisposed) return;
            this.resTime = Number(answer[0]?.lnum) || 0;
            this.ShowPageDesc();
        });
    }
}
