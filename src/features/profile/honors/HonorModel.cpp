#include "features/profile/honors/HonorModel.h"

#include "shared/Player.h"
#include "shared/helpers/CommonValueType.h"

HonorModel::HonorModel(bool hasPass)
{
    const auto canWear = [hasPass](const HonorMaster* honor) { return honor && (hasPass || !honor->IsLentByPass()); };
    for (const int id : Player::Data->Profile->Honors) {
        const HonorMaster* honor = HonorMaster::GetOrDefault(id);
        _equipped.push_back(canWear(honor) ? honor : nullptr);
    }
    _equipped.resize(CommonValueTypeExtensions::GetValue(CommonValueType::HonorMaxCount));
    _old = Worn();
    for (const int id : Player::Data->Inventory.Honors) {
        if (const HonorMaster* honor = HonorMaster::GetOrDefault(id); honor && !honor->IsLentByPass())
            _list.push_back(honor);
    }
    if (hasPass)
        std::ranges::copy(HonorMaster::Where([](const auto* honor) { return honor->IsLentByPass(); }),
                          std::back_inserter(_list));
}

HonorModel::Honors HonorModel::Worn() const
{
    Honors worn = _equipped;
    std::erase(worn, nullptr);
    return worn;
}

HonorModel::Honors HonorModel::List() const
{
    Honors ofType = _list;
    std::erase_if(ofType, [this](const HonorMaster* honor) { return honor->Type != _selectedType; });
    return ofType;
}

void HonorModel::SelectEquip(std::optional<int> index)
{
    _selectedEquipIndex = index == _selectedEquipIndex ? std::nullopt : index;
    EquipOrTell();
}

void HonorModel::SelectList(const HonorMaster* honor)
{
    _selectedListHonor = honor == _selectedListHonor ? nullptr : honor;
    EquipOrTell();
}

void HonorModel::SelectType(HonorType type)
{
    _selectedListHonor = nullptr;
    _selectedType = type;
    _onUpdate.Emit();
}

void HonorModel::Equip(const HonorMaster* honor)
{
    if (!_selectedEquipIndex)
        return;
    _equipped.at(*_selectedEquipIndex) = honor;
    _selectedEquipIndex.reset();
    _selectedListHonor = nullptr;
    _onUpdate.Emit();
}

void HonorModel::EquipOrTell()
{
    if (_selectedEquipIndex && _selectedListHonor)
        Equip(_selectedListHonor);
    else
        _onUpdate.Emit();
}
