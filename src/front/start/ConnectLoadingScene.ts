import { sharedLoadingView } from '#front/loading/LoadingView';
import { SceneBase, SceneManager } from './SceneManager';

/** Shows that the front connects, for pages that know the server already. */
export class ConnectLoadingScene extends SceneBase {
    private readonly view = sharedLoadingView();

    /** `enter` finds the server and enters it. */
    constructor(private readonly enter: () => void) {
        super();
    }

    override show(): void {
        SceneManager.place.addChild(this.view);
        this.view.setText('正在连接服务器。。。。。');
        this.enter();
    }

    override hide(): void {
        this.view.removeFromParent();
    }

    override onResize(width: number, height: number): void {
        this.view.onResize(width, height);
    }
}
