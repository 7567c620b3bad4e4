/*
 * Lays out one chat line: the sender's badge, the channel's picture, the text with emojis or an
 * item, and tinted backgrounds. New data drives it all: dataChanged clears what the previous line
 * added, settles badge and picture, lets ChatMessageParser turn the line into text runs while it
 * notes where emojis and items belong, and measures the runs with a TextLayout of its own.
 * Spacing, height and the positions of the extra parts follow from that, so the order of these
 * steps matters. Cells are used again for other lines, hence whatever a line adds has to go in
 * clearEle.
 */
import type { ChatMessage } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { Logic } from '#core/Logic';
import { Vars } from '#core/Vars';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { Rect } from '#kit/Rect';
import { TextLayout, type TextLine } from '#platform/text/TextLayout';
import { PLAIN } from '#platform/text/TextRun';
import { BlueVipComponent } from '#ui/badges/BlueVipComponent';
import { onLink } from '#ui/links/onLink';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { Channel } from '../model/channels';
import { type ChatLine, ChatMessageParser, type Places } from './ChatMessageParser';

const APART_WIDTH = 258;
/** Pages where the badge is a picture of its own, and where it is another record. */
const [PICTURE_BADGE, EXTRA_BADGE] = [121, 155];
const [BADGE, NAME] = [38, 50];
const SHOWN_IN_CHAT = 37;
const SLOT_SCALE = 0.8;
/** How strongly a channel's colour tints what lies below. */
const TINT = 0.22;

/** The base of the cells that show one chat line. */
export class ChatMsgBaseRender extends ItemRenderer<ChatLine> {
    readonly text = new Label();
    /** The backgrounds, one for each line of the text. */
    readonly grp_rects = new Group();
    readonly rect0 = new Rect();
    readonly rects: Rect[] = [this.rect0];
    iconComponent: BlueVipComponent | null = null;
    item: BagEquipRender | null = null;
    protected readonly lineWidth: number = 340;
    protected readonly SIZE: number = 18;
    protected readonly lineSpacing: number = 8;
    /** Whether the channel's name stands in front. */
    protected readonly SHOW_CHANNELIMG: boolean = true;
    private readonly channelImg = new Image();
    private readonly emojis: Image[] = [];

    override createChildren(): void {
        super.createChildren();
        const { text, grp_rects, channelImg } = this;
        Object.assign(text, { size: this.SIZE, lineSpacing: this.lineSpacing });
        grp_rects.alpha = TINT;
        // The backgrounds are added first so that they lie beneath the text.
        for (const part of [grp_rects, text, channelImg]) this.addChild(part);
        text.onLink((link, { x, y }) => onLink(link, { x, y }));
    }

    protected override dataChanged(): void {
        const { data, text, SIZE, lineSpacing } = this;
        // Comes before the null check so that a cell without data also drops its badge, item,
        // emojis and backgrounds.
        this.clearEle();
        if (!data) return;
        const emojis: Places = [];
        const items: number[] = [];
        // Badge and picture are settled before parsing, because the text has to leave room for
        // them: with both, room is [38, 50] and the picture is placed at x 38, behind the badge.
        this.updateOtherInfo(data);
        this.updateChannelImg(data);
        const badge = this.iconComponent ? BADGE : 0;
        const room = [badge, this.channelImg.source ? NAME : 0];
        const isApart = data.type === Channel.apart;
        const width = isApart ? APART_WIDTH : this.lineWidth;
        text.width = this.width = width;
        text.color = ChatMessageParser.colorOf(data.type);
        const hasVip = this.iconComponent !== null;
        // Spacing is what a line takes beyond the font size, so with a badge each step becomes
        // VipH.
        text.lineSpacing = hasVip ? ChatMessageParser.VipH - SIZE : lineSpacing;
        const runs = ChatMessageParser.parser(data, emojis, items, SIZE, room);
        text.runs = runs;
        const [item] = items;
        // An item takes precedence: a line that has one shows no emoji pictures.
        const hasEmoji = item === undefined && emojis.length > 0;
        // This replaces the spacing for a badge; addEmoji counts on steps of exactly EmojiWH.
        if (hasEmoji) text.lineSpacing = ChatMessageParser.EmojiWH - SIZE;
        const layout = new TextLayout(runs, { ...PLAIN, size: SIZE }, width); // the label has none while it is hidden
        const { lines } = layout;
        // Size 18 and spacing 8 give a step of 26, so three lines are 78 high and the text starts
        // at 4, half a spacing down.
        const step = SIZE + text.lineSpacing;
        const height =
            item === undefined ? lines.length * step : Math.max(ChatMessageParser.ItemWH, lines.length * step);
        // With an item the cell is at least ItemWH high, and the text is centred in it.
        text.y = item === undefined ? text.lineSpacing / 2 : (height - lines.length * step + text.lineSpacing) / 2;
        this.height = height;
        if (!isApart) this.changeRectBg(item === undefined ? lines : [layout], height);
        if (item !== undefined) {
            const place = ChatMessageParser.findLineAndOffset(item, layout);
            if (place) this.addItemRender(place[0]);
        }
        for (const [at, name] of hasEmoji ? emojis : []) {
            const place = ChatMessageParser.findLineAndOffset(at, layout);
            if (place) this.addEmoji(place[0], name, place[1]);
        }
        this.channelImg.x = badge;
        this.channelImg.y = text.y + (SIZE - 25) / 2;
    }

    /** Removes what the line before has added. */
    private clearEle(): void {
        // Emptying the list keeps an emoji from being disposed again next time. The rects are only
        // hidden, since changeRectBg uses them again.
        for (const emoji of this.emojis.splice(0)) emoji.dispose();
        for (const rect of this.rects) rect.visible = false;
        this.item?.dispose();
        this.item = null;
        this.clearIcon();
    }

    private updateChannelImg({ type }: ChatLine): void {
        this.channelImg.source = this.SHOW_CHANNELIMG ? ChatMessageParser.channelPicture(type) : '';
    }

    /** The platform's badge of the sender. */
    private updateOtherInfo(line: ChatLine): void {
        if (!('otherMsgBean' in line) || !line.otherMsgBean?.sendName || line.type === Channel.private) return;
        const channel = Number(Vars.$channel);
        const info = channel === EXTRA_BADGE ? line.extraBean : line.bean;
        if (!info) return;
        const { isMember, level, yearPay, luxury } = info;
        if (channel === PICTURE_BADGE) {
            // Level 3 gives icon_birxa_vip_03; at level 0 no badge is made, so the text keeps no
            // room for one.
            if (level > 0) this.createIcon().showIcon(`icon_birxa_vip_0${level}`, true);
        } else if (isMember || luxury || yearPay) this.createIcon().setdata(isMember, level, yearPay, luxury);
    }

    private createIcon(): BlueVipComponent {
        this.iconComponent = this.addChild(new BlueVipComponent());
        return this.iconComponent;
    }

    private clearIcon(): void {
        this.iconComponent?.dispose();
        this.iconComponent = null;
    }

    private addEmoji(x: number, name: string, line: number): void {
        const { EmojiWH } = ChatMessageParser;
        const emoji = new Image(`emoji_${name}`);
        // The y comes from the line's index alone, which fits because dataChanged has set the step
        // to EmojiWH.
        this.emojis.push(this.addChild(Object.assign(emoji, { x: x + 1, y: line * EmojiWH + (EmojiWH - 28) / 2 })));
    }

    /** Shows the thing that the line is about; a tap on it tells all. */
    private addItemRender(x: number): void {
        const shown = (this.data as ChatMessage).itemInfoBeans[0];
        if (!shown) return;
        const { itemId, lid, time, bind, fromBean, jiPinBean, extraType, extraVlaue, beanList } = shown;
        const grid = GridFactory.createEquipGridVoBag(
            ...([itemId, lid, 1, SHOWN_IN_CHAT, time, bind, fromBean, null, jiPinBean, false] as const),
            extraType,
            extraVlaue,
        );
        this.item = this.addChild(new BagEquipRender());
        Object.assign(this.item, { x: x + 4, y: 2, scaleX: SLOT_SCALE, scaleY: SLOT_SCALE });
        this.item.data = Logic.getEquipCopy(grid);
        Object.assign(this.item.data, { from: SHOWN_IN_CHAT, beanList });
    }

    /** Lays the channel's colour below each line of the text. */
    private changeRectBg(lines: readonly Pick<TextLine, 'width'>[], height: number): void {
        // A line with an item passes a single entry, so its background takes the full height;
        // otherwise this equals the step of the text, such as 78 / 3 = 26.
        const step = height / lines.length;
        const color = ChatMessageParser.CHANNEL_BG_COLOR[this.data?.type ?? 0] ?? 0xffffff;
        for (const [index, line] of lines.entries()) {
            // Rects are made when a longer text first needs them and are kept by index; after a
            // shorter one the rest stay hidden.
            this.rects[index] ??= new Rect();
            const rect = this.rects[index];
            if (rect.parent !== this.grp_rects) this.grp_rects.addChild(rect);
            Object.assign(rect, { y: index * step, width: Math.ceil(line.width), height: step, color, visible: true });
        }
    }
}
