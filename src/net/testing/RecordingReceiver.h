#pragma once

#include "net/hub/IMultiLiveHubReceiver.h"
#include "shared/streaminghub/IMultiLiveHub.h"

#include <fmt/ranges.h>

namespace Shared::StreamingHub {

// Stores each message of a room as a few words in `notes`.
struct RecordingReceiver : IMultiLiveHubReceiver {
    using Infos = std::vector<MultiLiveSelectMusicInfo>;

    void Note(const auto&... words) { notes.push_back(fmt::to_string(fmt::join(std::tie(words...), " "))); }

    void OnJoin(const Objects::RoomUser& user) override { Note("join", user.Id); }
    void OnLeave(std::int64_t user) override { Note("leave", user); }
    void OnReceiveStamp(std::int64_t user, int stamp) override { Note("stamp", user, stamp); }
    void OnPrivateRoomOpened() override { Note("opened"); }
    void OnBeginMusicSelect(Date end, const MultiLivePushes::Voltages& all) override
    {
        Note("songs", end.Year(), all.size());
    }
    void OnSelectMusic(std::int64_t user, int song, bool any) override { Note("song", user, song, any); }
    void OnBeginDifficultySelect(const Infos& a, Date, const Infos& b) override { Note("charts", a.size(), b.size()); }
    void OnSelectDifficulty(std::int64_t user, const std::vector<int>& ids) override { Note("chart", user, ids); }
    void OnAllUserDifficultySelected(const std::vector<int>& ids) override { Note("chosen", ids); }
    void OnBeginLive(const Objects::MultiLiveStartResponse&) override { Note("live"); }
    void OnReceiveLiveInfo(std::int64_t user, const Services::ScoreData& data) override
    {
        Note("score", user, data.Score);
    }
    void OnReceiveFeverAvailable(std::int64_t user) override { Note("fever", user); }
    void OnAllUserFeverAvailable() override { Note("all fever"); }
    void OnFinishLive(std::int64_t user, const MultiLiveResult&) override { Note("finish", user); }
    void OnAllUserLiveEnded() override { Note("ended"); }
    void OnHandleError(Services::ApiStatusCode code) override { Note("error", std::to_underlying(code)); }

    std::vector<std::string> notes;
};

} // namespace Shared::StreamingHub
