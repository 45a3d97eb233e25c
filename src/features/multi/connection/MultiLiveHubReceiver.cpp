#include "features/multi/connection/MultiLiveHubReceiver.h"

#include "net/hub/IMultiLiveHubReceiver.h"

namespace Shared::StreamingHub {
namespace {

class Forwarder final : public IMultiLiveHubReceiver {
public:
    explicit Forwarder(std::shared_ptr<MultiLiveHubReceiver> streams) : _to(std::move(streams)) {}

private:
    using MusicInfos = MultiLivePushes::MusicInfos;

    void OnJoin(const Objects::RoomUser& user) override { _to->OnJoin.Emit(user); }
    void OnLeave(std::int64_t userId) override { _to->OnLeave.Emit(userId); }
    void OnReceiveStamp(std::int64_t userId, int stampId) override { _to->OnReceiveStamp.Emit({userId, stampId}); }
    void OnPrivateRoomOpened() override { _to->OnPrivateRoomOpened.Emit(); }
    void OnBeginMusicSelect(Date finishTime, const MultiLivePushes::Voltages& voltages) override
    {
        _to->OnBeginMusicSelect.Emit({finishTime, voltages});
    }
    void OnSelectMusic(std::int64_t userId, int musicId, bool isDelegation) override
    {
        _to->OnSelectMusic.Emit({userId, musicId, isDelegation});
    }
    void OnBeginDifficultySelect(const MusicInfos& musicInfos, Date finishTime, const MusicInfos& candidates) override
    {
        _to->OnBeginDifficultySelect.Emit({musicInfos, finishTime, candidates});
    }
    void OnSelectDifficulty(std::int64_t userId, const std::vector<int>& chartIds) override
    {
        _to->OnSelectDifficulty.Emit({userId, chartIds});
    }
    void OnAllUserDifficultySelected(const std::vector<int>& sortedMusicIds) override
    {
        _to->OnAllUserDifficultySelected.Emit(sortedMusicIds);
    }
    void OnBeginLive(const Objects::MultiLiveStartResponse& start) override { _to->OnBeginLive.Emit(start); }
    void OnReceiveLiveInfo(std::int64_t userId, const Services::ScoreData& scoreData) override
    {
        _to->OnReceiveLiveInfo.Emit({userId, scoreData});
    }
    void OnReceiveFeverAvailable(std::int64_t userId) override { _to->OnReceiveFeverAvailable.Emit(userId); }
    void OnAllUserFeverAvailable() override { _to->OnAllUserFeverAvailable.Emit(); }
    void OnFinishLive(std::int64_t userId, const MultiLiveResult& result) override
    {
        _to->OnFinishLive.Emit({userId, result});
    }
    void OnAllUserLiveEnded() override { _to->OnAllUserLiveEnded.Emit(); }
    void OnHandleError(Services::ApiStatusCode code) override { _to->OnHandleError.Emit(code); }

    std::shared_ptr<MultiLiveHubReceiver> _to;
};

} // namespace

std::shared_ptr<IMultiLiveHubReceiver> MultiLiveHubReceiver::ForwardingTo(std::shared_ptr<MultiLiveHubReceiver> streams)
{
    return std::make_shared<Forwarder>(std::move(streams));
}

void MultiLiveHubReceiver::Reset()
{
    OnSelectMusic = {};
    OnBeginDifficultySelect = {};
    OnSelectDifficulty = {};
}

} // namespace Shared::StreamingHub
