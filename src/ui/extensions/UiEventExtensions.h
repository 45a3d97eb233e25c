#pragma once

#include "engine/streams/Event.h"
#include "engine/streams/Stream.h"
#include "framework/popup/PopupCreator.h"
#include "framework/scene/SceneManager.h"

// Makes a button open a screen or a popup:
//
//     UiEventExtensions::SetShowPopup<TitleMenuPopup>(SoundExtensions::AddSE(_menuButton->OnClick));
class UiEventExtensions {
public:
    template <class T> using ShowTask = std::function<Task<>(Ref<T>)>;
    template <class T> using Initializer = Orvel::Scene::InitializerOf<T>;

    template <class T> static void SetLoadScene(Event<>& event, Initializer<T> initializer = {})
    {
        event.Add(Owner::Program(), SceneLoader<T>(std::move(initializer)));
    }

    template <class T> static void SetLoadScene(Owner* owner, const Stream<>& signals, Initializer<T> initializer = {})
    {
        signals.Subscribe(owner, SceneLoader<T>(std::move(initializer)));
    }

    // Creates a new popup each time the event is raised, and lets `showTask` show it. Without `showTask`, the popup's
    // ShowAsync() is called.
    template <class T> static void SetShowPopup(Event<>& event, ShowTask<T> showTask = {})
    {
        event.Add(Owner::Program(), [showTask = std::move(showTask)] { ShowPopupAsync<T>(showTask).Forget(); });
    }

private:
    template <class T> static auto SceneLoader(Initializer<T> initializer)
    {
        return [initializer = std::move(initializer)] { SceneManager::LoadSceneAsync<T>(initializer).Forget(); };
    }

    template <class T> static Task<> ShowPopupAsync(ShowTask<T> showTask)
    {
        const Ref<T> popup = co_await Orvel::Popup::PopupCreator::CreateAsync<T>();
        if (showTask)
            co_await showTask(popup);
        else
            co_await static_cast<Orvel::Popup::PopupContentBase&>(*popup).ShowAsync();
    }
};
