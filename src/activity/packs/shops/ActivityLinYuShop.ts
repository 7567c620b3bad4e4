import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { Lang } from '#core/Lang';
import { ResUrl } from '#core/ResUrl';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityShop } from './ActivityShop';
import { ShopCell } from './ShopCell';

/** Money with a title, a name or a background of its own. */
const [JADE, PAGES, DIAMONDS] = [112, 40051184, 84];
const BACKGROUNDS: Readonly<Record<number, string>> = { [DIAMONDS]: 'diamond_bg_1', [PAGES]: 'books_bg_1' };
const BADGES = 68;
/** From here on the limit takes a second line. */
const LONG = 100;

class ActivityLinYuShopRender extends skinned(ShopCell, 'ActivityLinYuShopRenderSkin') {
    protected override readonly colon = ':';
    protected override readonly looksIntoBoxes = true;

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const { cfg, bg } = this.data ?? {};
        if (!cfg) return;
        this.img_jiaobiao.source = cfg.jiaobiao ? ResUrl.url(cfg.jiaobiao, BADGES) : '';
        this.img_bg.source = bg || (BACKGROUNDS[cfg.moneyType] ?? 'bg_lmsc_1');
        const [, most = 0] = readNumbers(cfg.singleLimit);
        if (most >= LONG) this.txt_limit.text = this.txt_limit.text.replace(this.colon, `${this.colon}\n`);
    }
}

/** A store whose look the activity brings along. */
export class ActivityLinYuShop extends skinned(ActivityShop, 'ActivityLinYuShopSkin') {
    protected override readonly cell = ActivityLinYuShopRender;

    override refr(): void {
        super.refr();
        const [background, title, description, cell = ''] = String(this.actMsg.picture || '').split('&');
        this.itemBgSource = cell; // the list comes later
        if (background) this.img_bg.source = `resource/assets/jpg/activity/${background}.jpg`;
        if (title) this.img_title.source = title;
        this.head_face.named = !title;
        if (description) this.img_desc.source = description;
    }

    override updateCoin(): void {
        super.updateCoin();
        if (this.moneyType === JADE) {
            this.img_title.source = 'word_lmsc_3';
            this.head_face.named = false;
        }
        const name = this.moneyType === PAGES ? Lang.get('残页') : (cm.item[this.moneyType]?.[ITEM.name] ?? '');
        this.btn_qh.label = `${Lang.get('获得')}${name}`;
    }

    protected override earn(): void {
        if (this.actMsg.link || this.moneyType === JADE) super.earn();
        else quickGetItem(this.moneyType);
    }
}
