#pragma once

#include "game/board/obstacles/obstacle.h"

namespace voyage {

// Obstacles that hide their card, and the flowers and stamps that take some of them away.

class ObstacleBox : public Obstacle {
public:
    std::string GetFXName() const override;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    void Do(Outcome::Deed deed) override;
};

class ObstacleBaggage : public Obstacle {
public:
    void Init(Card& i_MyCard) override;
    void UnRegister() override;

protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;

private:
    void OnComboAdd(int i_Combo);
    void OnComboRemove(int i_Combo);

    int m_BagsShown = 0;
};

class ObstacleVine : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;
};

class ObstacleFlower : public Obstacle {
public:
    bool IsMatchPossible() const override { return TakesTopCard() || TakesBankCard(); }

protected:
    void Do(Outcome::Deed deed) override;
};

class ObstaclePassport : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    float DelayOfRemoval(Cause cause) const override;
};

class ObstacleStamp : public Obstacle {
protected:
    void OnChanged(Cause cause, const Outcome& outcome) override;
    void Do(Outcome::Deed deed) override;
};

}  // namespace voyage
