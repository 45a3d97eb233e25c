#include "features/multi/picks/MultiUserStatus.h"

#include "core/Numbers.h"
#include "features/multi/MultiLiveConsts.h"
#include "features/stamps/StampModule.h"
#include "shared/streaminghub/MultiLiveRecords.h"

REGISTER_COMPONENT(MultiUserStatusCell);
REGISTER_COMPONENT(MultiUserStatus);

void MultiUserStatusCell::SetData(const Shared::Objects::RoomUser& user, int index)
{
    SetActive(true);
    _nameBar->SetColor(MultiLiveConsts::PlayerTextColor.at(index));
    _decidedText->SetActive(false);
    _waitingText->SetActive(true);
    _name->SetText(user.Name);
}

void MultiUserStatusCell::SetDecided()
{
    _decidedText->SetActive(true);
    _waitingText->SetActive(false);
}

void MultiUserStatus::Initialize(const std::vector<Shared::Objects::RoomUser>& users)
{
    for (std::size_t index = 0; index < _cells.size(); ++index) {
        if (index < users.size())
            _cells[index]->SetData(users[index], static_cast<int>(index));
        else
            _cells[index]->SetActive(false);
    }
    _totalUserNumber->SetNumber(static_cast<int>(users.size()));
    _decidedUserNumber->SetNumber(_decidedUserCount);
}

void MultiUserStatus::SetDecided(int index)
{
    const Ref<MultiUserStatusCell> cell = At(_cells, index);
    if (!cell || cell->IsDecided())
        return;
    cell->SetDecided();
    _decidedUserNumber->SetNumber(++_decidedUserCount);
}

std::vector<Ref<Rect>> MultiUserStatus::StampAreas() const
{
    return StampModule::AreasOf(_cells);
}
