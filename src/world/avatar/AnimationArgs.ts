/** Where a layer stands in its clip. */
export class AnimationArgs {
    clipFrameIndex = 0;
    clipTotalFrameCount = 0;
}
