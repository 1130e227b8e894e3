/*
 * Draws one candidate for each new start and hands stop, pause and volume on to the event drawn
 * last. Created settles the list of candidates and, for Shuffle, a prepared order of indexes into
 * it; Play then picks by weight or takes the next index of that order. m_CurrentPlayedAudio links
 * the parts: Play sets it, the picking by weight compares against it, and the callback or Stop
 * clears it. The end of every started event is passed on as an end of this object.
 */
#include "game/audio/containers/audio_random.h"

#include <utility>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

// Passes through the list that the prepared order holds before it repeats: three candidates give
// 12 places, and the 13th pick is the first one again.
constexpr int SHUFFLED_BLOCKS = 4;

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const AudioRandom::RandomType*) {
    using enum AudioRandom::RandomType;
    static const std::vector<EnumerationWord> words{
        {"FullRandom", FullRandom}, {"NoRepeat", NoRepeat}, {"Shuffle", Shuffle}};
    return words;
}

void AudioRandom::AudioEventCollection::Describe(Members& members) {
    members.Field("m_AudioEvent", m_AudioEvent);
    members.Field("m_Weight", m_Weight);
}

void AudioRandom::Describe(Members& members) {
    AudioEventBase::Describe(members);
    members.Field("m_AudioEventList", m_AudioEventList);
    members.Field("m_RandomType", m_RandomType);
}

void AudioRandom::Created() {
    AudioEventBase::Created();
    if (m_AudioEventList.empty())
        for (int i = 0; i < Object().ChildCount(); ++i)
            if (auto* event = Object().Child(i).Get<AudioEventBase>())
                m_AudioEventList.emplace_back().m_AudioEvent = event;
    // Comes after the list is filled, since the order is built from its size.
    if (m_RandomType == RandomType::Shuffle)
        PrepareShuttlebuffer();
}

void AudioRandom::PrepareShuttlebuffer() {
    const std::size_t count = m_AudioEventList.size();
    for (int block = 0; block < SHUFFLED_BLOCKS; ++block) {
        const std::size_t start = m_RandomShuttle.size();
        for (std::size_t i = 0; i < count; ++i)
            m_RandomShuttle.push_back(i);
        // Shuffles only the block just added: a drawn place among the first `left` is swapped into
        // the last of them, which is then settled.
        for (int left = static_cast<int>(count); left > 1; --left)
            std::swap(m_RandomShuttle[start + Random::Looks().Int(0, left)], m_RandomShuttle[start + left - 1]);
    }
    // Only the first join is kept free of a repeat: with all of them, two candidates would just take turns.
    if (count > 1 && m_RandomShuttle[count - 1] == m_RandomShuttle[count])
        std::swap(m_RandomShuttle[count], m_RandomShuttle[count + 1]);
}

void AudioRandom::Play(SceneObject* i_Transform) {
    if (IsSilentNow())
        return;
    // Goes on with the held event instead of drawing anew; if that has ended meanwhile, a fresh
    // one is picked below.
    if (m_Pause) {
        SetPaused(false);
        if (m_CurrentPlayedAudio)
            return m_CurrentPlayedAudio->Play();
    }
    AudioEventBase::Play(i_Transform);
    if (m_AudioEventList.empty())
        return;
    // The pick must come before m_CurrentPlayedAudio is overwritten, because NoRepeat compares
    // with the former event.
    const std::size_t pick = m_RandomType == RandomType::Shuffle ? PickShuffled() : PickByWeight();
    AudioEventBase& event = *m_AudioEventList[pick].m_AudioEvent;
    m_CurrentPlayedAudio = &event;
    event.Play(i_Transform ? i_Transform : &Object());
    event.ListenForEnd({this, &AudioRandom::CallbackAudioEnded});
}

std::size_t AudioRandom::PickShuffled() {
    return m_RandomShuttle[m_RandomShuttleIndex++ % m_RandomShuttle.size()];
}

std::size_t AudioRandom::PickByWeight() const {
    float total = 0;
    for (const AudioEventCollection& candidate : m_AudioEventList)
        total += candidate.m_Weight;
    // With weights 100, 300 and 100, a draw of 250 passes the first sum of 100 and stops at 400,
    // so the second is picked. The check on `pick` keeps it in the list should rounding leave the
    // sum short.
    const float drawn = Random::Looks().Float(0, total);
    std::size_t pick = 0;
    for (float sum = m_AudioEventList[0].m_Weight; sum < drawn && pick + 1 < m_AudioEventList.size();)
        sum += m_AudioEventList[++pick].m_Weight;
    const bool isRepeat = m_AudioEventList[pick].m_AudioEvent.Get() == m_CurrentPlayedAudio.Get();
    // A repeat gives way to its neighbour in the list, the last one to the first; a sole candidate
    // gives way to itself.
    return m_RandomType == RandomType::NoRepeat && isRepeat ? (pick + 1) % m_AudioEventList.size() : pick;
}

void AudioRandom::CallbackAudioEnded(AudioEventBase* event) {
    event->m_AudioEnded.Remove({this, &AudioRandom::CallbackAudioEnded});
    // An earlier one may end late, after its fade; the latest must still be there to be stopped.
    if (event == m_CurrentPlayedAudio.Get())
        m_CurrentPlayedAudio = nullptr;
    m_AudioEnded.Raise(this);
}

void AudioRandom::Stop() {
    SetPaused(false);
    AudioEventBase::Stop();
    // Emptied before the event is stopped, so an end reported from within that call finds nothing
    // to clear but is still passed on.
    if (const Ref<AudioEventBase> current = std::exchange(m_CurrentPlayedAudio, nullptr))
        current->Stop();
}

void AudioRandom::Pause() {
    if (!IsPlaying())
        return;
    m_CurrentPlayedAudio->Pause();
    SetPaused(true);
}

void AudioRandom::SetVolume(float i_Factor) {
    if (m_CurrentPlayedAudio)
        m_CurrentPlayedAudio->SetVolume(i_Factor);
}

}  // namespace voyage
