# Puts content/ beside that of the version before, from which a game may be playing: it keeps to it until it ends. The link
# "content" tells which of the two folders is valid.
set(home ${CMAKE_INSTALL_PREFIX}/share/games/voyage-solitaire)
set(link $ENV{DESTDIR}${home}/content)
set(folder content-1)
if(IS_SYMLINK ${link})
  file(READ_SYMLINK ${link} valid)
  if(valid STREQUAL folder)
    set(folder content-2)
  endif()
endif()
file(REMOVE_RECURSE $ENV{DESTDIR}${home}/${folder})
file(INSTALL ${CMAKE_CURRENT_LIST_DIR}/../../content/ DESTINATION ${home}/${folder}
     PATTERN source EXCLUDE PATTERN *.md EXCLUDE)
if(NOT IS_SYMLINK ${link})
  file(REMOVE_RECURSE ${link})  # the folder of versions that had only one
endif()
file(CREATE_LINK ${folder} ${link}.new SYMBOLIC)
file(RENAME ${link}.new ${link})
list(APPEND CMAKE_INSTALL_MANIFEST_FILES ${home}/content)
