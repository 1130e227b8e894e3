# Read by play, test and CI: installs the packages that are missing, and builds.
game_packages="g++ cmake ninja-build pkg-config
  libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libx11-dev libfontconfig-dev libfribidi-dev libharfbuzz-dev libglm-dev
  libopenal-dev libsndfile1-dev libcurl4-openssl-dev libssl-dev libicu-dev zlib1g-dev libzip-dev ca-certificates
  nlohmann-json3-dev libpugixml-dev libcli11-dev libsqlite3-dev
  libgl1-mesa-dri libegl1 libdecor-0-plugin-1-cairo fonts-cabin fonts-league-spartan xfonts-base xdg-utils libnotify-bin desktop-file-utils"
test_packages="ccache mold python3 strace libgtest-dev libgmock-dev libbenchmark-dev xvfb openbox xdotool"

as_root() {
  if [ "$(id -u)" = 0 ]; then
    "$@"
  else
    sudo "$@"
  fi
}

# install_packages PACKAGE...
install_packages() {
  local missing
  missing=$(comm -13 <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' | sed -nE 's/^(installed|triggers-.*) //p' | sort -u) \
    <(printf '%s\n' "$@" | sort -u))
  [ -n "$missing" ] || return 0
  echo "Installing:" $missing
  # Where a source is gone, as a vendor's or the installation DVD, updating fails and the others still have everything.
  # Nobody can answer apt-get, or it would ask for that DVD for ever.
  # Only the inner shell notices Ctrl+C: sudo has a terminal of its own, and apt-get then stops as if all were done.
  as_root sh -c 'trap "exit 130" INT
    apt-get update -q
    DEBIAN_FRONTEND=noninteractive apt-get install -q -y --no-install-recommends "$@" </dev/null' sh $missing && return
  [ $? != 130 ] || exit 130
  echo "These packages could not be installed, for the reason above. Somebody who is root on this machine can do it:" >&2
  echo "  apt-get install --no-install-recommends" $missing >&2
  return 1
}

# build PRESET FOLDER [TARGET...]: everything without a target
build() {
  local project preset=$1 folder=$2 fresh=
  shift 2
  project=$(readlink -f "$(dirname "${BASH_SOURCE[0]}")/..")
  # Once the project's folder has another name, CMake refuses what it knows from before.
  grep -qsx "CMAKE_HOME_DIRECTORY:INTERNAL=$project" "$project/$folder/CMakeCache.txt" || fresh=--fresh
  if [ -n "$fresh" ] || ! [ "$project/$folder/build.ninja" -nt "$project/CMakePresets.json" ]; then
    cmake -S "$project" --preset "$preset" $fresh || return
  fi
  cmake --build "$project/$folder" ${1:+--target "$@"}
}
