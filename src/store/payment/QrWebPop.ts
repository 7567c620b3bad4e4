import { skinned } from '#kit/skins/skinned';
import { WebView } from '#platform/web-view';
import { PopUpBase } from '#ui/PopUpBase';
import { layOver } from './layOver';

/** Shows a page to pay on. */
export class QrWebPop extends skinned(PopUpBase, 'QrWebPopSkin') {
    private webPage: WebView | null = null;

    override refr(): void {
        super.refr();
        this.closePage();
        this.webPage = new WebView((this.opd.data as { url: string }).url);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        if (this.webPage) layOver(this.webPage, this.group_grou);
    }

    override closed(): void {
        super.closed();
        this.closePage();
    }

    private closePage(): void {
        this.webPage?.destroy();
        this.webPage = null;
    }
}
