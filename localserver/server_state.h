/*
 * Gathers the database and the parts that work on it into one object, which the handlers of calls
 * reach through their Call.
 */
#pragma once

#include "localserver/accounts.h"
#include "localserver/answered_calls.h"
#include "localserver/conversations.h"
#include "localserver/database.h"
#include "localserver/mailbox.h"
#include "localserver/puzzles.h"
#include "localserver/saves.h"
#include "localserver/server_clock.h"
#include "localserver/server_settings.h"
#include "localserver/social/profiles.h"

namespace voyage {

// Declared only, since a reference needs no more.
class Faults;

/// All that the server keeps. Lives as long as the server runs; one call at a time may use it.
struct ServerState {
    // Settings, clock and faults are held by reference, so they must outlive this object.
    ServerState(const ServerSettings& settings, ServerClock& clock, Faults& faults)
        : m_Settings(settings),
          m_Clock(clock),
          m_Faults(faults),
          m_Database(settings.m_Database),
          m_Accounts(m_Database, clock, settings),
          m_AnsweredCalls(m_Database, clock),
          m_Profiles(m_Database),
          m_Saves(m_Database),
          m_Mailbox(m_Database, clock),
          m_Conversations(m_Database, clock),
          m_Puzzles(clock) {}

    const ServerSettings& m_Settings;
    ServerClock& m_Clock;
    Faults& m_Faults;
    // Members are made in the order of their declaration and destroyed in reverse. The database
    // must stay above the parts below that hold a reference to it.
    Database m_Database;
    Accounts m_Accounts;
    AnsweredCalls m_AnsweredCalls;
    Profiles m_Profiles;
    Saves m_Saves;
    Mailbox m_Mailbox;
    Conversations m_Conversations;
    Puzzles m_Puzzles;
};

}  // namespace voyage
