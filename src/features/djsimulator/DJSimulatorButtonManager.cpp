#include "features/djsimulator/DJSimulatorButtonManager.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Clone.h"
#include "features/djsimulator/DJButton.h"
#include "features/djsimulator/DJButtonConfig.h"
#include "features/djsimulator/DJSimulatorSaveData.h"
#include "ui/scrolling/Swapper.h"

REGISTER_COMPONENT(DJSimulatorButtonManager);

bool DJSimulatorButtonManager::IsSwapMode() const
{
    return _swapper->IsActive();
}

std::vector<int> DJSimulatorButtonManager::CompleteOrder(const std::vector<int>& stored, int count)
{
    std::vector<int> order;
    const auto add = [&](int index) {
        if (index >= 0 && index < count && std::ranges::count(order, index) == 0)
            order.push_back(index);
    };
    std::ranges::for_each(stored, add);
    for (int index = 0; index < count; ++index)
        add(index);
    return order;
}

void DJSimulatorButtonManager::OnStart()
{
    std::vector<int>& order = DJSimulatorSaveData::Current().ButtonIndices;
    order = CompleteOrder(order, _buttonConfigs.Count());

    _placedCount = _buttons.Count();
    while (_buttons.Count() < _buttonConfigs.Count())
        _buttons.push_back(Clone(_buttons[0]));
    Refresh();

    for (int place = 0; place < _buttons.Count(); ++place) {
        SoundExtensions::AddSE(_buttons[place]->OnSelect()).Subscribe(this, [this, place] {
            const auto swap = [this](int first, int second) { return SwapAsync(first, second); };
            _swapper->SelectSwapTargetAsync(place, _buttons[place]->GetRect(), swap).Forget();
        });
    }
    _swapper->Initialize();
}

void DJSimulatorButtonManager::Refresh()
{
    const std::vector<int>& order = DJSimulatorSaveData::Current().ButtonIndices;
    std::vector<int> waiting(_unusedContainers.size());
    for (int place = 0; place < _buttons.Count(); ++place) {
        const Ref<DJButtonConfig> config = _buttonConfigs[order.at(place)];
        _buttons[place]->SetData(config);
        if (place < _placedCount)
            continue;
        const int type = std::to_underlying(config->Type());
        _buttons[place]->GetNode()->SetParent(_unusedContainers[type]);
        ++waiting.at(type);
    }
    for (std::size_t type = 0; type < waiting.size(); ++type)
        _emptyMessages[type]->SetActive(waiting[type] == 0);
}

Task<> DJSimulatorButtonManager::SwapAsync(int first, int second)
{
    DJSimulatorSaveData& data = DJSimulatorSaveData::Current();
    std::swap(data.ButtonIndices.at(first), data.ButtonIndices.at(second));
    data.Save();
    Refresh();
    return {};
}
