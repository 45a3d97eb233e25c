#pragma once
// Precompiled for the client. A change to a header named here recompiles all of it: keep the list short.

#include "pch/Game.h"

#include "engine/base/OnExit.h"
#include "engine/scene/Node.h"
#include "engine/streams/Event.h"
#include "engine/streams/Property.h"
#include "engine/streams/Subject.h"
#include "engine/tasks/Combinators.h"
#include "engine/tasks/Completion.h"
#include "engine/tasks/Waits.h"
