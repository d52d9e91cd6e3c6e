/*
 * Opens the trial tower with different normal records, from 0 to 50. The record is written before
 * the command, so the tower opens with it; further buttons are pressed after that.
 */
#include "player/User.h"
#include "tour/Windows.h"

static void OpenTower(int nRecord) {
    User::m_TrialTower.wTrialtower_normal = nRecord;
    Press(eCmd::ToTrialTower);
}

static const Windows tower{
    {"trial-tower-first", [] { OpenTower(0); }},
    {"trial-tower", [] { OpenTower(12); }},
    {"trial-tower-boss", [] { OpenTower(24); }},
    {"trial-tower-climbing",
     [] {
         OpenTower(33);
         Press(eCmd::TrialTowerUp);
     },
     0.1f},
    {"trial-tower-cleared", [] { OpenTower(50); }},
    {"trial-tower-levels",
     [] {
         OpenTower(12);
         Press(eCmd::TrialModeSelect);
     }},
};
