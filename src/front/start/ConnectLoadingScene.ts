import { sharedLoadingView } from '#front/loading/LoadingView';
import { SceneBase, SceneManager } from './SceneManager';

/** Shows that the front connects, until the server or the login screen answers. */
export class ConnectLoadingScene extends SceneBase {
    private readonly view = sharedLoadingView();

    /** `enter` asks for servers, or enters the one that the page knows. */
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
