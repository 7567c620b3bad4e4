import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { PlatformManager } from '#core/PlatformManager';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { pageFunction } from '#platform/host';
import { http } from '#platform/http';
import { PopUpBase } from '#ui/PopUpBase';

/** The service's address with all that it wants to know. */
function addressFor(code: string): string {
    const { API_LIBAO = '', serverid, platform, qudao } = js_gameVars;
    const fields = {
        userid: Vars.username,
        name: gd.player.roleName,
        code,
        serverid,
        operid: platform,
        platformId: qudao,
        serverDomain: Vars.serverHost,
        roleid: Vars.roleid || String(gd.player.uid),
        timestamp: DateUtil.serverNow(),
    };
    const query = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(String(value ?? ''))}`);
    return `${API_LIBAO}check_code.php?${query.join('&')}`;
}

/** Takes a gift code to the operator's web service, which hands over what it is worth. */
export class FuliPopKey extends skinned(PopUpBase, 'FuliPopKeySkin') {
    /** The last code that was sent: what comes for an earlier one no longer closes the window. */
    private asked = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.claim, this.btn_get);
        this.addAutoEventListener(this.paste, this.btn_paste);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.fuli);
        this.txt_input.text = '';
        this.btn_paste.visible = pageFunction('getCopyText') !== null;
    }

    override closed(): void {
        super.closed();
        this.asked++;
    }

    private paste(): void {
        PlatformManager.Instance.appGetCopyText((status, copied) => {
            if (status === 0 && this.inView) this.txt_input.text = copied?.text ?? '';
        });
    }

    private claim(): void {
        const code = this.txt_input.text.trim();
        if (!code) return ncm.err(Lang.get('请输入激活码'));
        const asked = ++this.asked;
        http.json<{ msg?: string }>(addressFor(code), reply => {
            if (!reply) return ncm.err(Lang.get('兑换失败，请稍后再试'));
            ncm.err(Lang.get(String(reply.msg ?? '')));
            if (asked === this.asked) this.closeUI();
        });
    }
}
