#pragma once
// The precompiled header of shared/, master/ and server/: the headers for records and tables.

#include "pch/Game.h"

#include "core/Format.h"
#include "core/Record.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "master/MasterBase.h"
