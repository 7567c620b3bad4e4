import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { http } from '#platform/http';
import { qrTexture } from '#platform/qr';
import { PopUpBase } from '#ui/PopUpBase';
import { showPageOver } from './showPageOver';

interface Payment {
    url: string;
    cfg?: Row<'recharge'>;
    /** What lies at `url`: what the code leads to; a picture of the code; a page to pay on. */
    qrCodeType?: number;
    /** Of the page: "400x300". */
    size?: string;
}

interface CodeReply {
    response?: { code?: number; qrcode?: string };
}

const [PICTURE, PAGE] = [2, 3];
/** Of the page, where the payment names no other size. */
const USUAL = [344, 330] as const;
const CODE = { size: 200, level: 'L', type: 12 } as const;

/** Shows a code to pay by, or a page to pay on. */
export class QrCodePop extends skinned(PopUpBase, 'QrCodePopSkin') {
    /** Of the page, in units of the stage. */
    w_width: number = USUAL[0];
    w_height: number = USUAL[1];

    override refr(): void {
        super.refr();
        const { url, cfg, qrCodeType, size } = this.opd.data as Payment;
        this.txt_money.text = cfg ? `￥${cfg.rmb}` : '';
        this.img_code.source = '';
        if (qrCodeType === PICTURE) this.askForPicture(url);
        else if (qrCodeType === PAGE) this.openPage(url, size);
        else this.img_code.texture = qrTexture(url, CODE.size, CODE.level, CODE.type);
    }

    private openPage(url: string, size = ''): void {
        const [width = USUAL[0], height = USUAL[1]] = size ? size.split('x').map(Number) : [];
        [this.w_width, this.w_height] = [width, height];
        this.hold(showPageOver(url, this.img_bg, [this.w_width, this.w_height]));
    }

    private askForPicture(url: string): void {
        const { opd } = this;
        http.json<CodeReply>(url, reply => {
            const { code, qrcode = '' } = reply?.response ?? {};
            if (this.inView && this.opd === opd && code === 0) this.img_code.source = qrcode;
        });
    }
}
