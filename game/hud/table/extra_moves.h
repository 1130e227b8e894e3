#pragma once

namespace voyage {

/// Five more cards for the house pile, bought or brought along: counts and reports them, and sends for them. The clock
/// stands still until they have come.
void FeedExtraCards();

}  // namespace voyage
