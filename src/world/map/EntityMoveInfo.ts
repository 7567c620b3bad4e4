/** Where an entity is moving: the target in pixels and the speed in pixels per 1/60 s. */
export class EntityMoveInfo {
    x = 0;
    y = 0;
    speed = 0;
}
