/*
 * Enters the component types of the core, pool and storage code in the registry that the caller
 * hands in. It holds no state and checks nothing, so each call makes the same entries again.
 */
#include "game/core/core_components.h"

#include "engine/scene/component_types.h"
#include "game/core/managers/message_manager.h"
#include "game/core/managers/persistent_root.h"
#include "game/core/pools/pool_components.h"
#include "game/core/pools/pool_manager.h"
#include "game/core/run/log_flow_manager.h"
#include "game/storage/asset_bundle_manager.h"
#include "game/storage/leanplum_localizer.h"
#include "game/storage/localization_manager.h"
#include "game/storage/localized_asset.h"
#include "game/storage/replace_tmp_font.h"
#include "game/storage/resources_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {

// The list is kept by hand in alphabetical order. A new component of these folders needs its
// header above and a line here to be entered.
void RegisterCoreComponents(ComponentTypes& types) {
    types.Add<AssetBundleManager>();
    types.Add<LeanplumLocalizer>();
    types.Add<LocalizationManager>();
    types.Add<LocalizedAsset>();
    types.Add<LocalizeMe>();
    types.Add<LogFlowManager>();
    types.Add<MessageManager>();
    types.Add<PersistentRoot>();
    types.Add<PoolManager>();
    types.Add<PoolManagerInfo>();
    types.Add<PrefabCreator>();
    types.Add<ReplaceTMPFont>();
    types.Add<ResourcesManager>();
    types.Add<ReturnToPool>();
    types.Add<SaveGameManager>();
}

}  // namespace voyage
