# Read by play, test and CI: installs the packages that are missing, and builds.
packages="g++ cmake ninja-build ccache mold pkg-config python3
  libsdl2-dev libsdl2-image-dev libsdl2-ttf-dev libfontconfig-dev libfribidi-dev libglm-dev libopenal-dev libsndfile1-dev
  libcurl4-openssl-dev libssl-dev zlib1g-dev libzip-dev ca-certificates
  nlohmann-json3-dev libpugixml-dev libcli11-dev libsqlite3-dev
  libgtest-dev libgmock-dev libbenchmark-dev
  libgl1-mesa-dri libegl1 fonts-cabin fonts-league-spartan xfonts-base xdg-utils libnotify-bin desktop-file-utils"

install_packages() {
  local missing
  missing=$(comm -13 <(dpkg-query -W -f '${db:Status-Abbrev} ${Package}\n' | sed -n 's/^ii *//p' | sort -u) \
    <(tr -s ' \n' '\n' <<<"$packages" | sort -u))
  [ -n "$missing" ] || return 0
  echo "Installing:" $missing
  local root=()
  [ "$(id -u)" = 0 ] || root=(sudo)
  "${root[@]}" apt-get update -q
  "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -q -y --no-install-recommends $missing
}

# build PRESET FOLDER [TARGET...]: everything without a target
build() {
  local project preset=$1 folder=$2
  shift 2
  project=$(dirname "$(readlink -f "${BASH_SOURCE[0]}")")/..
  [ -f "$project/$folder/build.ninja" ] || cmake -S "$project" --preset "$preset"
  cmake --build "$project/$folder" ${1:+--target "$@"}
}
