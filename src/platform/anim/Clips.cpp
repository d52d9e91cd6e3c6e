/*
 * Runs clips on objects frame by frame, with fades, layers, queued clips and timed events. A
 * ClipPlayer turns names into places in its clip list and hands them to its Performance, made at
 * first use, which holds the runs from the lowest to the topmost. Once a frame AdvanceAll moves
 * the runs of all objects on, sends the events they passed in order of game time, then lays the
 * runs into each object's Pose and drops those that are over. Events come before the poses, so a
 * clip that an event starts already takes part in the same frame.
 */
#include "platform/anim/Clips.h"

#include "platform/anim/Pose.h"

REGISTER(ClipPlayer)

namespace {

constexpr float GreatestSpeed = 100;
constexpr float TriggerFade = 0.1f;
constexpr float Never = std::numeric_limits<float>::infinity();

// Those whose clips run, with gaps where one has stopped since the last frame.
List<Performance*> performances;
std::int64_t runCount = 0;

struct DueEvent {
    double moment; // game time since the frame began
    Ref<ClipPlayer> player;
    std::int64_t run;
    Ref<Clip> clip;
    std::size_t event;
};
List<DueEvent> dueEvents;

// A negative speed becomes 0, so a clip stands still rather than runs backwards; so does one that
// is not a number, as the comparison fails.
float ToSpeed(float speed) { return speed > 0 ? std::min(speed, GreatestSpeed) : 0; }

}

// What runs on one object.
class Performance {
public:
    explicit Performance(ClipPlayer& player) : m_player(player) {}
    ~Performance() { Stop(); }

    // How a clip is played here, by its place in the player's list.
    struct Settings {
        float speed = 1;
        int layer = 0;
        float begin = 0;
        List<int> motions; // in the pose; none before it first ran
    };
    // Clips can be added later, so the list grows here. It grows to the full number of clips at
    // once, so a reference stays good over further calls until a clip is added.
    Settings& Of(int clip) {
        if (m_settings.size() < m_player.Clips().size()) m_settings.resize(m_player.Clips().size());
        return m_settings[clip];
    }
    // The places in motions belong to the original's pose; the copy has to bind anew in its own.
    void CopySettings(const Performance& original) {
        m_settings = original.m_settings;
        for (Settings& settings : m_settings) settings.motions.clear();
    }

    struct Run {
        int clip = 0;
        std::int64_t number = 0; // no two runs have the same
        std::int64_t startFrame = 0;
        float speed = 1;
        float time = 0;
        bool atStart = true; // events at this very time are still to come
        bool ended = false;
        float weight = 1;   // how far it covers what lies below it
        float fading = 0;   // change of the weight in a second
        float left = Never; // seconds until others have taken its place

        bool IsOver() const { return ended || left <= 0; }
    };
    // From the lowest to the topmost.
    List<Run>& Runs() { return m_runs; }
    // The latest run of a clip; null when it isn't playing.
    Run* Find(int clip);

    void Start(int clip, float fade, StopClips stop);
    void StartAnew(int clip, float fade, float speed);
    void Queue(int clip, float fade);
    void Stop();
    void SetTime(Run& run, float seconds);
    void SetLayer(int clip, int layer);

    void Advance(float seconds);
    void Send(const DueEvent& due);
    void ShowPose();

    std::string trigger;

private:
    struct Waiting {
        int clip;
        float fade;
    };

    Run& Add(int clip, float fade);
    void FadeOthers(const Run& started, float fade, StopClips stop);
    void MoveOn(Run& run, const Ref<Clip>& clip, float seconds);
    void StartWaiting();
    template <class Goes> void Remove(const Goes& goes);

    ClipPlayer& m_player;
    List<Settings> m_settings;
    List<Run> m_runs;
    List<Waiting> m_waiting;
    Pose m_pose;
};

Performance::Run* Performance::Find(int clip) {
    auto found =
        std::find_if(m_runs.rbegin(), m_runs.rend(), [&](const Run& run) { return run.clip == clip; });
    return found == m_runs.rend() ? nullptr : &*found;
}

// A clip that still runs keeps its time and goes on from the weight it has reached: at 0.4 with a
// fade of 0.3 it gains (1 - 0.4) / 0.3 = 2 a second. Setting left back to Never saves a run that
// was about to be replaced.
void Performance::Start(int clip, float fade, StopClips stop) {
    Run* run = Find(clip);
    if (!run || run->IsOver()) run = &Add(clip, fade);
    if (fade <= 0) run->weight = 1;
    run->fading = fade > 0 ? (1 - run->weight) / fade : 0;
    run->left = Never;
    FadeOthers(*run, fade, stop);
}

void Performance::StartAnew(int clip, float fade, float speed) {
    Run& run = Add(clip, fade);
    run.speed = ToSpeed(speed);
    FadeOthers(run, fade, StopClips::OnItsLayer);
}

void Performance::Queue(int clip, float fade) {
    m_waiting.push_back({clip, fade});
    StartWaiting();
}

// Forgetting the trigger lets the same name work again after a stop.
void Performance::Stop() {
    m_waiting.clear();
    trigger.clear();
    Remove([](const Run&) { return true; });
}

void Performance::SetTime(Run& run, float seconds) {
    run.time = seconds;
    run.number = ++runCount; // events that it was to send from its old place are void
    run.atStart = true;
    run.ended = false;
}

void Performance::SetLayer(int clip, int layer) {
    Of(clip).layer = layer;
    std::stable_sort(m_runs.begin(), m_runs.end(),
                     [&](const Run& a, const Run& b) { return Of(a.clip).layer < Of(b.clip).layer; });
}

// Puts the new run above those on its own layer and below higher ones. The first run enters the
// object in the list of performances and reads where the parts stand, as the game may have moved
// them meanwhile. The reference is good only until runs are added or removed.
Performance::Run& Performance::Add(int clip, float fade) {
    if (m_runs.empty()) {
        m_pose.ReadParts();
        performances.push_back(this);
    }
    Settings& settings = Of(clip);
    if (m_pose.HasLost(settings.motions)) settings.motions.clear();
    // The begin time serves this run only; the next one starts from 0 again.
    Run run{clip, ++runCount, Clock::Frame(), settings.speed, std::exchange(settings.begin, 0.0f)};
    if (fade > 0) {
        run.weight = 0;
        run.fading = 1 / fade;
    }
    auto above = std::find_if(m_runs.begin(), m_runs.end(),
                              [&](const Run& other) { return Of(other.clip).layer > settings.layer; });
    return *m_runs.insert(above, run);
}

void Performance::FadeOthers(const Run& started, float fade, StopClips stop) {
    int layer = Of(started.clip).layer;
    // Copied, since Remove shifts the runs and the reference may then stand for another one.
    std::int64_t stays = started.number;
    auto goes = [&](int clip) { return stop == StopClips::All || Of(clip).layer == layer; };
    std::erase_if(m_waiting, [&](const Waiting& waiting) { return goes(waiting.clip); });
    if (fade <= 0) return Remove([&](const Run& run) { return run.number != stays && goes(run.clip); });

    // What lies below is covered little by little; what lies above has to fade to let the started clip
    // through.
    bool isAbove = false;
    for (Run& run : m_runs) {
        if (run.number == stays) {
            isAbove = true;
        } else if (goes(run.clip)) {
            // A shorter fade already under way keeps its end. A run above goes from its weight to
            // 0 in the given time: 0.8 over 0.2 seconds is -4 a second.
            run.left = std::min(run.left, fade);
            if (isAbove) run.fading = -run.weight / fade;
        }
    }
}

// Each run that goes is first blended into the pose's lower values, so that parts don't jump back
// when it no longer covers them. The object's place among the performances only becomes null,
// since AdvanceAll may be going through that list.
template <class Goes> void Performance::Remove(const Goes& goes) {
    if (m_runs.empty()) return;
    for (const Run& run : m_runs) {
        const Ref<Clip>& clip = m_player.Clips()[run.clip];
        if (clip && goes(run)) m_pose.Keep(*clip, Of(run.clip).motions, run.time, run.weight);
    }
    std::erase_if(m_runs, goes);
    if (m_runs.empty())
        std::replace(performances.begin(), performances.end(), this, static_cast<Performance*>(nullptr));
}

// A clip started here holds its layer at once, so a later one for the same layer goes on waiting
// and the queue plays in order.
void Performance::StartWaiting() {
    for (std::size_t i = 0; i < m_waiting.size();) {
        Waiting next = m_waiting[i];
        bool mustWait = std::any_of(m_runs.begin(), m_runs.end(), [&](const Run& run) {
            return !run.IsOver() && Of(run.clip).layer == Of(next.clip).layer;
        });
        if (mustWait) {
            ++i;
        } else {
            m_waiting.erase(m_waiting.begin() + static_cast<std::ptrdiff_t>(i));
            Add(next.clip, next.fade);
        }
    }
}

// A run stands still in the frame it was started in, so that its first moment is shown. One that
// is being replaced moves only for the seconds it has left, so events beyond them aren't gathered.
void Performance::Advance(float seconds) {
    for (Run& run : m_runs) {
        if (run.startFrame == Clock::Frame()) continue;
        const Ref<Clip>& clip = m_player.Clips()[run.clip];
        if (clip) MoveOn(run, clip, std::min(seconds, run.left));
        run.weight = std::clamp(run.weight + run.fading * seconds, 0.0f, 1.0f);
        run.left -= seconds;
    }
}

// Gathers the events between the old time and the new one, in each round of a loop that the step
// touches. With length 2, a step of 1 second from 1.5 at speed 1 ends at 2.5: one round is full
// and the time becomes 0.5. An event at 1.75 is due after 0.25 seconds, and one at 0.25, found in
// the second round, after 2 + 0.25 - 1.5 = 0.75.
void Performance::MoveOn(Run& run, const Ref<Clip>& clip, float seconds) {
    double end = run.time + static_cast<double>(seconds) * run.speed;
    // At speed 0 atStart stays set, so an event at this very time comes once the run moves.
    if (end <= run.time) return;
    float begin = run.time, length = clip->Length();
    double rounds = clip->Loops() ? std::floor(end / length) : 0;
    run.time = std::min(static_cast<float>(end - rounds * length), length);
    run.ended = !clip->Loops() && run.time == length;

    const List<Clip::Event>& events = clip->Events();
    for (double round = 0; round <= rounds && !events.empty(); ++round) {
        for (std::size_t i = 0; i < events.size(); ++i) {
            float at = events[i].time;
            bool reached = round < rounds || at <= run.time;
            // An event at the old time was gathered by the step that reached it, unless the run
            // has yet to leave its start.
            bool isNew = round > 0 || at > begin || (run.atStart && at == begin);
            if (reached && isNew)
                dueEvents.push_back(
                    {(round * length + at - begin) / run.speed, &m_player, run.number, clip, i});
        }
    }
    run.atStart = false;
}

// An event sent before this one may have stopped the run or moved it in time, and then its number
// is no longer found. A run that ended in this frame is still listed until ShowPose drops it, so
// its last events arrive.
void Performance::Send(const DueEvent& due) {
    bool stillPlays =
        std::any_of(m_runs.begin(), m_runs.end(), [&](const Run& run) { return run.number == due.run; });
    if (!stillPlays || !due.clip) return;
    Clip::Event event = due.clip->Events()[due.event]; // the clip may be unloaded in the call
    m_player.Owner().Call(event.operation, event.argument);
}

void Performance::ShowPose() {
    m_pose.Begin();
    for (Run& run : m_runs) {
        const Ref<Clip>& clip = m_player.Clips()[run.clip];
        run.ended |= !clip;
        if (!clip) continue;
        List<int>& motions = Of(run.clip).motions;
        if (motions.empty()) motions = m_pose.Bind(m_player, *clip);
        m_pose.Lay(*clip, motions, run.time, run.weight);
    }
    m_pose.Show();
    // Queued clips start before the ended runs go. Otherwise the list of runs could be empty in
    // between, and the object would give up its place, join the performances again at the end and
    // be shown twice in this frame.
    StartWaiting();
    Remove([](const Run& run) { return run.IsOver(); });
}

// Defined here, where Performance is complete, since m_played has to be able to delete it.
ClipPlayer::ClipPlayer() = default;
ClipPlayer::~ClipPlayer() = default;

ClipPlayer::ClipPlayer(const ClipPlayer& original)
    : Component(original), m_clips(original.m_clips), m_default(original.m_default) {
    if (original.m_played) Played().CopySettings(*original.m_played);
}

void ClipPlayer::OnEnabled() {
    if (!IsPlaying()) Play(m_default);
}

void ClipPlayer::OnDisabled() { Stop(); }

Performance& ClipPlayer::Played() {
    if (!m_played) m_played = std::make_unique<Performance>(*this);
    return *m_played;
}

int ClipPlayer::Find(std::string_view clip) const {
    for (int i = 0; i < static_cast<int>(m_clips.size()); ++i) {
        if (m_clips[i] && m_clips[i]->Name() == clip) return i;
    }
    return -1;
}

int ClipPlayer::FindToStart(std::string_view clip) const {
    return IsEnabled() && Owner().IsActive() ? Find(clip) : -1;
}

void ClipPlayer::Play(std::string_view clip) { CrossFade(clip, 0); }

void ClipPlayer::CrossFade(std::string_view clip, float seconds, StopClips stop) {
    if (int found = FindToStart(clip); found >= 0) Played().Start(found, seconds, stop);
}

void ClipPlayer::PlayAnew(std::string_view clip, float fade, float speed) {
    if (int found = FindToStart(clip); found >= 0) Played().StartAnew(found, fade, speed);
}

void ClipPlayer::Queue(std::string_view clip, float fade) {
    if (int found = FindToStart(clip); found >= 0) Played().Queue(found, fade);
}

void ClipPlayer::Stop() {
    if (m_played) m_played->Stop();
}

// Clips started in other ways don't touch the remembered name: after Trigger and then Play of
// another clip, the same Trigger does nothing.
void ClipPlayer::Trigger(std::string_view name) {
    if (FindToStart(name) < 0 || Played().trigger == name) return;
    CrossFade(name, TriggerFade);
    Played().trigger = name;
}

bool ClipPlayer::IsPlaying() const { return m_played && !m_played->Runs().empty(); }

bool ClipPlayer::IsPlaying(std::string_view clip) const { return m_played && m_played->Find(Find(clip)); }

void ClipPlayer::AddClip(const Ref<Clip>& clip) { m_clips.push_back(clip); }

bool ClipPlayer::Has(std::string_view clip) const { return Find(clip) >= 0; }

float ClipPlayer::Length(std::string_view clip) const {
    int found = Find(clip);
    return found < 0 ? 0 : m_clips[found]->Length();
}

// Gives the clip's setting; a speed given to PlayAnew doesn't show here.
float ClipPlayer::Speed(std::string_view clip) const {
    int found = Find(clip);
    return m_played && found >= 0 ? m_played->Of(found).speed : 1;
}

void ClipPlayer::SetSpeed(std::string_view clip, float speed) {
    int found = Find(clip);
    if (found < 0) return;
    Played().Of(found).speed = ToSpeed(speed);
    for (Performance::Run& run : Played().Runs()) {
        if (run.clip == found) run.speed = ToSpeed(speed);
    }
}

float ClipPlayer::Time(std::string_view clip) const {
    int found = Find(clip);
    if (!m_played || found < 0) return 0;
    Performance::Run* run = m_played->Find(found);
    return run ? run->time : m_played->Of(found).begin;
}

// A looping clip wraps, so with length 2 a time of 5 becomes 1; a negative time becomes 0 for any
// clip. The new time goes to the latest run or, if there is none, waits for the next.
void ClipPlayer::SetTime(std::string_view clip, float seconds) {
    int found = Find(clip);
    if (found < 0) return;
    float length = m_clips[found]->Length();
    float time = m_clips[found]->Loops() ? std::fmod(seconds, length) : seconds;
    time = time > 0 ? std::min(time, length) : 0;
    if (Performance::Run* run = Played().Find(found))
        Played().SetTime(*run, time);
    else
        Played().Of(found).begin = time;
}

void ClipPlayer::SetLayer(std::string_view clip, int layer) {
    if (int found = Find(clip); found >= 0) Played().SetLayer(found, layer);
}

void ClipTime::MoveOnlyMeasured() { Pose::MoveOnlyMeasured(); }

void ClipTime::AdvanceAll() {
    std::erase(performances, nullptr);
    for (Performance* performance : performances) performance->Advance(Clock::Delta());

    List<DueEvent> events = std::exchange(dueEvents, {});
    // Sorted over all objects, so that an event at 0.01 comes before one at 0.02 whichever object
    // was moved first. Those of the same moment keep the order they were gathered in.
    std::stable_sort(events.begin(), events.end(),
                     [](const DueEvent& a, const DueEvent& b) { return a.moment < b.moment; });
    for (const DueEvent& due : events) {
        if (due.player) due.player->m_played->Send(due);
    }

    // Events may have left gaps in the list or added objects at its end; those added are shown as
    // well.
    for (std::size_t i = 0; i < performances.size(); ++i) {
        if (performances[i]) Guard("clip pose", [&] { performances[i]->ShowPose(); });
    }
    Pose::ShowChanges();
}
