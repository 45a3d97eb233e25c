#pragma once

#include "master/MasterBase.h"
#include "shared/helpers/CommonValueType.h"

// A setting of the game, such as the price for continuing a live. It can be changed without a new version of the
// program.
struct CommonValueMaster : MasterBase<CommonValueType, CommonValueMaster> {
    CommonValueType Id{};
    int Value = 0;

    CommonValueType PrimaryKey() const { return Id; }
    static const RecordTable<CommonValueMaster>& Describe();
};

// Replaces one of the program's own texts.
struct OverrideCommonTextMaster : MasterBase<int, OverrideCommonTextMaster> {
    int Id = 0; // a CommonTextType
    std::string Text;

    int PrimaryKey() const { return Id; }
    static const RecordTable<OverrideCommonTextMaster>& Describe();
};
