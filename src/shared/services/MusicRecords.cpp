#include "shared/services/MusicRecords.h"

#include "core/RecordTable.h"
#include "shared/logic/MusicEncryptLogic.h"

namespace Shared::Services {

const RecordTable<MusicOwnedResponse>& MusicOwnedResponse::Describe()
{
    static const RecordTable<MusicOwnedResponse> table{
        "MusicOwnedResponse",
        {0, "MusicIds", &MusicOwnedResponse::MusicIds},
        {1, "Wishlists", &MusicOwnedResponse::Wishlists},
    };
    return table;
}

const RecordTable<MusicPresentRequest>& MusicPresentRequest::Describe()
{
    static const RecordTable<MusicPresentRequest> table{
        "MusicPresentRequest",
        {0, "TargetUserId", &MusicPresentRequest::TargetUserId},
        {1, "MusicId", &MusicPresentRequest::MusicId},
        {2, "StampId", &MusicPresentRequest::StampId},
    };
    return table;
}

const RecordTable<MusicPresent>& MusicPresent::Describe()
{
    static const RecordTable<MusicPresent> table{
        "MusicPresent",
        {0, "PresentId", &MusicPresent::PresentId},
        {1, "MusicId", &MusicPresent::MusicId},
        {2, "SentUserProfile", &MusicPresent::SentUserProfile},
        {3, "Message", &MusicPresent::Message},
        {4, "StampId", &MusicPresent::StampId},
        {5, "PresentedDateTime", &MusicPresent::PresentedDateTime},
        {6, "ReceivedDateTime", &MusicPresent::ReceivedDateTime},
    };
    return table;
}

const RecordTable<HiddenMusicInfo>& HiddenMusicInfo::Describe()
{
    static const RecordTable<HiddenMusicInfo> table{
        "HiddenMusicInfo",
        {0, "Id", &HiddenMusicInfo::Id},
        {1, "Message", &HiddenMusicInfo::Message},
    };
    return table;
}

const RecordTable<MusicEncryptInfo>& MusicEncryptInfo::Describe()
{
    static const RecordTable<MusicEncryptInfo> table{
        "MusicEncryptInfo",
        {0, "Source", &MusicEncryptInfo::Source},
        {1, "Round", &MusicEncryptInfo::Round},
    };
    return table;
}

std::uint64_t MusicEncryptInfo::GetKey() const
{
    return Logic::MusicEncryptLogic::Xorshift(Source, Logic::MusicEncryptLogic::GetRound(Round));
}

} // namespace Shared::Services
