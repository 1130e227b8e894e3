# Puts the game into the desktop's menu. Runs when installing, because only then the prefix is known.
file(READ ${CMAKE_CURRENT_LIST_DIR}/../../content/settings/application.json settings)
string(JSON SCHEME GET ${settings} CustomURL)
string(REPLACE "://" "" SCHEME ${SCHEME})

set(PROGRAM ${CMAKE_INSTALL_PREFIX}/bin/voyage)
if(PROGRAM MATCHES "[^A-Za-z0-9/._+-]")
  set(PROGRAM "\"${PROGRAM}\"")  # only then: xdg-open by itself takes the quotes for a part of the name
endif()

set(folder ${CMAKE_INSTALL_PREFIX}/share/applications)
set(entry ${folder}/voyage-solitaire.desktop)
configure_file(${CMAKE_CURRENT_LIST_DIR}/voyage-solitaire.desktop.in $ENV{DESTDIR}${entry} @ONLY)
list(APPEND CMAKE_INSTALL_MANIFEST_FILES ${entry})

# Links reach the game only once the desktop has listed who opens them. A package does this, and uninstalls, by itself.
if(NOT DEFINED ENV{DESTDIR})
  execute_process(COMMAND update-desktop-database ${folder})
  file(INSTALL ${CMAKE_CURRENT_LIST_DIR}/uninstall DESTINATION ${CMAKE_INSTALL_PREFIX}/share/games/voyage-solitaire
       USE_SOURCE_PERMISSIONS)
endif()
