#include "assets/downloads/RevisionManager.h"
#include "assets/movie/MoviePlayer.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/sound/players/VoicePlayer.h"
#include "assets/sound/recording/RecordingAudioOnRuntime.h"
#include "engine/audio/Audio.h"
#include "engine/audio/CueSheets.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "master/characters/CharacterMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/helpers/CommonTexts.h"

using Orvel::AssetManagement::RevisionManager;

// The gallery page for music, voices and the sounds of the interface. It also shows the spectrum of what is playing.
class SoundPage : public Component {
protected:
    void OnWake() override
    {
        for (const std::string name : {"title", "0001", "0002", "gachatop", "gacha"})
            AddButton(_music, name, [name] { SoundPlayer::BGM().Play("bgm/bgm_" + name, 0); });
        AddButton(_music, "stop", [] { SoundPlayer::BGM().Stop(); });
        for (const OutgameSE sound : EnumValues<OutgameSE>())
            AddButton(_interface, EnumName(sound), [sound] { SoundPlayer::SE().Play(sound); });
        for (const std::string call : {"substation", "ward", "zendaro"})
            AddButton(_voices, call, [this, call] { Speak("bgm/bgm_title", "title_" + call); });

        _recordButton->OnClick.Add(this, [] { Recorder()->OnRecordStart(); });
        _stopRecordingButton->OnClick.Add(this, [] { Recorder()->OnRecordStop(); });

        // The master tables are needed for songs and characters. Without a server, as in some tests, there are none.
        if (RevisionManager::Instance()) {
            AddSongs();
            AddCharacters();
        }
    }

    void Update() override
    {
        constexpr float lowestDecibels = 25;
        constexpr float shownDecibels = 55;
        const Spectrum spectrum = Audio::MasterSpectrum();
        const auto firstBandOf = [&](int bar) { return bar + std::lround(std::pow(300.0, 1.0 * bar / _bars.size())); };
        for (int bar = 0; bar < std::ssize(_bars); ++bar) {
            const float level =
                *std::max_element(&spectrum.Levels[firstBandOf(bar)], &spectrum.Levels[firstBandOf(bar + 1)]);
            const float height = (20 * std::log10(level) - lowestDecibels) / shownDecibels;
            _bars[bar]->SetScale({1, std::clamp(height, 0.04f, 1.0f), 1});
        }
    }

private:
    static Ref<RecordingAudioOnRuntime> Recorder()
    {
        const auto present = FindFirst<RecordingAudioOnRuntime>();
        return present ? present : Instantiate(Layouts::Load<RecordingAudioOnRuntime>("AudioRecorder"));
    }

    void AddSongs()
    {
        const auto songs = MusicMaster::Where([](const MusicMaster* song) { return song->IsValidTerm(); });
        for (const MusicMaster* song : songs)
            AddButton(_songs, song->Name, [song] { song->PlayPreviewAsync({}).Forget(); });
        AddButton(_songs, "Opening movie", [] {
            MoviePlayer::ShowAsync(GetText(CommonTextType::PlayOpeningMovieConfirm), "plain/movie/ondemand/opening.usm")
                .Forget();
        });
        for (const MusicMaster* song : songs)
            if (song->HasMovie)
                AddButton(_songs, song->Name + " MV", [song] { MoviePlayer::ShowAsync(song).Forget(); });
    }

    void AddCharacters()
    {
        for (const CharacterMaster* character : CharacterMaster::GetList())
            AddButton(_voices, character->FullName, [this, id = character->Id] { SpeakMotifAsync(id).Forget(); });
    }

    Task<> SpeakMotifAsync(int characterId)
    {
        const std::string sheet = Format("voice/ondemand/live/live_general_{0:D3}", characterId);
        co_await RevisionManager::Instance()->DownloadAsync(CueSheets::RelativePathOf(sheet));
        Speak(sheet, "LiveStart");
    }

    void Speak(const std::string& sheet, const std::string& cue) { _speaker.emplace(sheet).Play(cue); }

    void AddButton(const Ref<Node>& list, const std::string& text, std::function<void()> play)
    {
        const Ref<Button> button = Clone(Ref<Button>(_template), list);
        button->GetNode()->SetActive(true);
        button->GetNode()->Find<Label>()->SetText(text);
        button->OnClick.Add(this, std::move(play));
    }

    Wired<Button> _template{this, "_template"};
    Wired<Node> _music{this, "_music"};
    Wired<Node> _songs{this, "_songs"};
    Wired<Node> _voices{this, "_voices"};
    Wired<Node> _interface{this, "_interface"};
    Wired<Button> _recordButton{this, "_recordButton"};
    Wired<Button> _stopRecordingButton{this, "_stopRecordingButton"};
    Wired<Rect[]> _bars{this, "_bars"};
    std::optional<Orvel::Sound::VoicePlayer> _speaker;
};

REGISTER_COMPONENT(SoundPage);
