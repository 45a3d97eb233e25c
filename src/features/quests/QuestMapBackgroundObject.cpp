#include "features/quests/QuestMapBackgroundObject.h"

#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(QuestMapBackgroundObject);

void QuestMapBackgroundObject::SetBlock(float blockPosition)
{
    ClipState* state = _backgroundAnimation->DefaultState();
    if (!state)
        return;
    state->enabled = true;
    state->speed = 0;
    state->time = std::max(0.0f, blockPosition) / static_cast<float>(std::max(*_animationFrameRate, 30));
    _backgroundAnimation->Sample();
}
