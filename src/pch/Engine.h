#pragma once
// The engine's objects, tasks and most used components. Included by the precompiled headers of the client, and of the
// tests for the engine and the client.

#include "pch/Game.h"

#include "engine/base/OnExit.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Image.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "engine/streams/Event.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Completion.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"
