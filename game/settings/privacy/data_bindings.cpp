/*
 * Connects scene objects with the shared data values, in both directions. A binding subscribes to
 * its value when enabled and refreshes once, and from then on each change reaches its Show. Typing
 * goes the opposite way and ends in the user intent.
 */
#include "game/settings/privacy/data_bindings.h"

#include "engine/scene/scene_object.h"
#include "engine/ui/text.h"
#include "engine/ui/text_input.h"
#include "game/core/widgets/event_button.h"
#include "game/settings/data_values.h"

namespace voyage {

void DataBinding::Describe(Members& members) {
    members.Field("m_Value", m_Value);
}

void DataBinding::Enabled() {
    DataBag::Get(m_Value).m_Changed.Add({this, &DataBinding::Refresh});
    // The value may have changed while nothing was subscribed, so the event alone could leave a
    // stale display.
    Refresh();
}

void DataBinding::Disabled() {
    DataBag::Get(m_Value).m_Changed.Remove({this, &DataBinding::Refresh});
}

void DataBinding::Refresh() {
    Show(DataBag::Get(m_Value));
}

void DataText::Show(const DataValue& value) {
    Object().Get<Text>()->SetText(value.Text());
}

void DataSwitch::Show(const DataValue& value) {
    for (int i = 0; i < Object().ChildCount(); ++i)
        Object().Child(i).SetActive(Object().Child(i).Name() == value.Text());
}

void DataButton::Show(const DataValue& value) {
    Object().Get<EventButton>()->SetDisabled(value.Text().empty() || value.Text() == "0");
}

void DataInput::Describe(Members& members) {
    members.Field("m_Target", m_Target);
    members.Field("m_Intent", m_Intent);
}

void DataInput::Created() {
    Object().Get<TextInput>()->m_ValueChanged.Add({this, &DataInput::OnTyped});
}

void DataInput::Enabled() {
    TextInput& field = *Object().Get<TextInput>();
    field.SetText({});
    field.SetFocused(true);
}

void DataInput::OnTyped(std::string text) {
    // The value goes first, because whoever hears the intent reads it, as the data screen does
    // when it compares the typed code.
    DataBag::Get(m_Target).SetText(std::move(text));
    DataBag::UserIntent().SetText(m_Intent);
}

}  // namespace voyage
