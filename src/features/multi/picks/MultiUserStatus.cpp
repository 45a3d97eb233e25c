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
    _leftText->SetActive(false);
    _waitingText->SetActive(true);
    _name->SetText(user.Name);
}

void MultiUserStatusCell::SetDecided()
{
    _decidedText->SetActive(!HasLeft());
    _waitingText->SetActive(false);
}

void MultiUserStatusCell::SetLeft()
{
    _leftText->SetActive(true);
    _decidedText->SetActive(false);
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
    ShowNumbers();
}

void MultiUserStatus::SetDecided(int index)
{
    if (const Ref<MultiUserStatusCell> cell = At(_cells, index))
        cell->SetDecided();
    ShowNumbers();
}

void MultiUserStatus::SetLeft(const std::vector<int>& places)
{
    for (const int place : places)
        if (const Ref<MultiUserStatusCell> cell = At(_cells, place))
            cell->SetLeft();
    ShowNumbers();
}

void MultiUserStatus::ShowNumbers()
{
    int present = 0;
    int decided = 0;
    for (const Ref<MultiUserStatusCell> cell : _cells) {
        const bool isTaken = cell->GetNode()->IsActive();
        present += isTaken && !cell->HasLeft();
        decided += isTaken && cell->IsDecided();
    }
    _totalUserNumber->SetNumber(present);
    _decidedUserNumber->SetNumber(decided);
}

std::vector<Ref<Rect>> MultiUserStatus::StampAreas() const
{
    return StampModule::AreasOf(_cells);
}
