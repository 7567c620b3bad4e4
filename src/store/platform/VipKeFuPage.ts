/*
 * Shows the operator's own service from the server settings, and its contact picture only to
 * players who have paid enough. The page listens to gd.recharge and draws everything again at each
 * of its notifications, so the picture appears as soon as the sum is reached. Without settings for
 * the service it only says that it isn't open yet.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { qufu } from '#core/settings';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** What the operator's server list tells of its service. */
interface Service {
    cdn_root?: string;
    imageVPic?: string;
    imageVIcon?: string;
    strVIntroduce?: string;
    tips?: string;
    reminder?: string;
    chargeVValue?: number | string;
    strVRewards?: string;
}

/**
 * Left edge of the notes without the icon and with it.
 */
const [EDGE, BESIDE_ICON] = [388, 590];

/** How to reach the operator's own service, once enough is paid. */
export class VipKeFuPage extends skinned(UIBase, 'VipKeFuPageSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.fill();
    }

    override update(): void {
        this.redraw(this.fill);
    }

    private fill(): void {
        const service = qufu.vipkefu as Service | undefined;
        // An empty object counts as no service, just like a missing one.
        if (!service || !Object.keys(service).length) {
            this.txt_lack.text = Lang.get('专属客服暂未开放');
            return;
        }
        // A missing name gives an empty source rather than the bare root.
        const picture = (name?: string): string => (name ? `${service.cdn_root ?? ''}${name}` : '');
        this.img_picture.source = picture(service.imageVPic);
        this.img_icon.source = picture(service.imageVIcon);
        this.txt_desc.runs = Html.toEle(service.strVIntroduce ?? '');
        this.txt_tips.runs = Html.toEle(service.tips ?? '');
        this.txt_reminder.runs = Html.toEle(service.reminder ?? '');
        // The needed sum may come as text. With 1000 needed and 100 paid the lack is 900; at
        // exactly 1000 it is 0, which is already enough.
        const lack = Number(service.chargeVValue ?? 0) - gd.recharge.allChargeState_real;
        this.img_icon.visible = lack <= 0 && Boolean(service.imageVIcon);
        // Depends on the visibility set just above, so the order matters.
        this.scr_notes.left = this.img_icon.visible ? BESIDE_ICON : EDGE;
        this.txt_lack.visible = lack > 0;
        this.txt_lack.text = lack > 0 ? Lang.get('您当前还需充值{0},即可显示客服联系方式!', lack) : '';
        this.list_reward.items = service.strVRewards ? BoxUtil.getItemOrBox(service.strVRewards) : [];
    }
}
