#pragma once

#include "features/stamps/StampIcon.h"
#include "ui/lists/FavoriteGridView.h"

// A page of stamps, or the row of favourite slots.
class StampGridView : public FavoriteGridView<StampIcon, const StampMaster*> {};
