#pragma once

#include <string>

#include "engine/scene/component.h"

namespace voyage {

class DataValue;

/// Base of what follows the data value that its layout names in `m_Value`, for as long as it is enabled.
class DataBinding : public Component {
public:
    void Describe(Members& members) override;

protected:
    virtual void Show(const DataValue& value) = 0;

    void Enabled() override;
    void Disabled() override;

private:
    void Refresh();

    std::string m_Value;
};

/// Puts the value into the `Text` of its object.
class DataText : public DataBinding {
protected:
    void Show(const DataValue& value) override;
};

/// Shows the child that is named like the value, and hides the others.
class DataSwitch : public DataBinding {
protected:
    void Show(const DataValue& value) override;
};

/// Disables the button of its object while the value is empty or false.
class DataButton : public DataBinding {
protected:
    void Show(const DataValue& value) override;
};

/// Writes what is typed on its object into a value, and then raises an intent. The field appears empty, with the focus.
class DataInput : public Component {
public:
    void Describe(Members& members) override;

protected:
    void Created() override;
    void Enabled() override;

private:
    void OnTyped(std::string text);

    std::string m_Target;
    std::string m_Intent;
};

}  // namespace voyage
