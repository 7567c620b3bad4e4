/*
 * Opens the notice without data, so no callback runs when it closes.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';

export default windowScene('GameMemoryDialog', { notice: () => void uim.show(UIType.GameMemoryDialog) });
