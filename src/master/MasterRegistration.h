#pragma once

#include "core/Codec.h"
#include "master/MasterBase.h"

namespace Orvel::AssetManagement {

// Registers the table of a row type, so that lookups and the packer find it. The source file of each table needs one:
//
//     static const MasterRegistration<CardMaster> cardRegistration;
template <class Row> class MasterRegistration {
public:
    MasterRegistration() { Base::_table = &_table; }

private:
    using Base = MasterBase<typename Row::KeyType, Row>;

    mutable MasterTable _table{{
        .Key = &CodecOf<typename Row::KeyType>(),
        .Row = &CodecOf<Row>(),
        .Create = []() -> std::shared_ptr<void> { return std::make_shared<Row>(); },
        .KeyOf = [](const void* row) { return Base::ToMasterKey(Base::Cast(row)->PrimaryKey()); },
    }};
};

} // namespace Orvel::AssetManagement

using Orvel::AssetManagement::MasterRegistration;
