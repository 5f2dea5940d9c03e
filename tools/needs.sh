# Sourced by the commands in the root folder: makes sure that this machine has what the game needs besides .NET.
# On Windows and macOS all of it comes with the system or with the game.

# Without links: the build knows a source by its real path.
here=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd -P)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
set -a; . "$here/src/Desktop/start.env"; set +a
scratch= screen=

sdk="the .NET 10 SDK (https://dotnet.microsoft.com/download)"

# explain WORDS: says what the command does if one of them asks for that. The remarks at its top tell it.
explain() { [[ " $* " == *" --help "* || " $* " == *" -h "* ]] && sed -n '2,/^[^#]/s/^# \{0,1\}//p' "$0"; }

has_library() { { /sbin/ldconfig -p || ldconfig -p; } 2>/dev/null | grep -q "$1"; }
# The game names the fonts that it likes; where the system lists its fonts, any Chinese one will do. Only not Droid's, which comes along
# with other programs: it is thin, and has no digits.
has_chinese_font() {
  fc-list :lang=zh-cn file 2>/dev/null | grep -qvi droid && return
  find /usr/share/fonts /usr/local/share/fonts ~/.fonts ~/.local/share/fonts -type f -printf '%f\n' 2>/dev/null \
    | grep -qixFf <(grep -oE '"[^"]+\.(ttc|otf|ttf)"' "$here/src/Engine/Interface/Fonts.cs" | tr -d '"' | grep -vi droid)
}

# apt_get ARGUMENTS: runs it, and waits while another program uses it, as every fresh desktop does for a while.
apt_get() {
  local end=$((SECONDS + 300)) said code told=
  while true; do
    said=$("${as[@]}" env DEBIAN_FRONTEND=noninteractive LC_ALL=C apt-get "$@" 2>&1) && return
    code=$?
    grep -q "Could not get lock\|Unable to acquire\|Unable to lock" <<< "$said" && [ "$SECONDS" -lt "$end" ] || break
    [ -n "$told" ] || echo "Waiting for another program that is installing software (5 minutes at most) ..." >&2
    told=1
    sleep 3
  done
  echo "$said"
  return "$code"
}

# own_font: where the font lies that is installed here for the game.
own_font() { find /usr/share/fonts /usr/local/share/fonts -name NotoSansCJK-Bold.ttc 2>/dev/null | head -n 1; }

# needs play|test|walk|font: installs what is missing where it may, else says in one line what to install.
needs() {
  [ "$(uname -s)" = Linux ] || return 0
  local missing=() names=() font=() as=() pair i said
  lacks() { names+=("$1"); shift; missing+=("$@"); }
  for pair in libGL.so.1:libgl1 libGLX_:libglx-mesa0 libX11.so.6:libx11-6 libXrandr.so.2:libxrandr2 \
      libXinerama.so.1:libxinerama1 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 libasound.so.2:libasound2 \
      libssl.so.3:libssl3 libicuuc.so:libicu; do
    has_library "${pair%%:*}" || lacks "${pair%%:*}" "${pair#*:}"
  done
  [ -e /etc/ssl/certs/ca-certificates.crt ] || [ -d /etc/pki ] || lacks ca-certificates ca-certificates
  [ "$1" != play ] && ! command -v Xvfb >/dev/null && lacks Xvfb xvfb libgl1-mesa-dri
  # Where .NET looks for the time zones that tests travel to; small systems have none.
  [ "$1" = test ] && [ ! -e "${TZDIR:-/usr/share/zoneinfo}/Asia/Shanghai" ] && lacks "time zones" tzdata
  [ "$1" = walk ] && ! command -v xdotool >/dev/null && lacks xdotool xdotool
  # Players may have any Chinese font; "font" asks for the game's own.
  if [ "$1" = font ]; then [ -n "$(own_font)" ]; else has_chinese_font; fi || font=(fonts-noto-cjk)
  [ ${#missing[@]} = 0 ] && [ ${#font[@]} = 0 ] && return 0

  if ! command -v apt-get >/dev/null; then
    [ ${#font[@]} = 0 ] || echo "Texts will be incomplete without a Chinese font, such as Noto Sans CJK" >&2
    [ ${#missing[@]} = 0 ] && return 0
    echo "Please install: ${names[*]}" >&2
    return 1
  fi
  # Some names differ between releases.
  for i in "${!missing[@]}"; do missing[i]=$(package "${missing[i]}"); done
  [ "$(id -u)" = 0 ] || as=(sudo -n)
  if [ ${#as[@]} -gt 0 ] && ! sudo -n true 2>/dev/null; then
    [ ${#missing[@]} = 0 ] && { echo "Texts will be incomplete without a Chinese font: sudo apt install ${font[*]}" >&2; return 0; }
    echo "Please run once: sudo apt install ${missing[*]} ${font[*]}" >&2
    return 1
  fi
  apt_get update -qq >/dev/null
  for i in "${!missing[@]}"; do missing[i]=$(package "${missing[i]}"); done
  echo "Installing ${missing[*]} ${font[*]} ..."
  said=$(apt_get install -qqy --no-install-recommends "${missing[@]}" "${font[@]}") && return 0
  [ ${#missing[@]} = 0 ] && { echo "Texts will be incomplete: no Chinese font could be installed" >&2; return 0; }
  echo "$said" >&2
  return 1
}

# package NAME: what this release calls it.
package() {
  if [ "$1" = libicu ]; then
    apt-cache pkgnames libicu | grep -E '^libicu[0-9]+$' | sort -V | tail -1 | grep . || echo libicu-dev
  elif apt-cache policy "$1t64" 2>/dev/null | grep -q 'Candidate: [0-9]'; then echo "$1t64"
  else echo "$1"; fi
}

# build PROJECT: one line, unless something is wrong; none and at once when nothing changed since the last time. Only what goes into a build counts,
# so that pictures and scripts may lie beside it, and who comes while another builds waits for him.
build() {
  local project=$1 stamp="$here/obj/built.${1//\//.}" out version
  built() {
    [ -f "$stamp" ] && [ -z "$(find "$here"/{src,tests,data,tools} "$here"/{Directory.*,.editorconfig} \
      \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit)" ]
  }
  built && return 0
  command -v dotnet >/dev/null || { echo "Please install $sdk first" >&2; return 1; }
  version=$(dotnet --version 2>/dev/null)
  [ "${version%%.*}" -ge 10 ] 2>/dev/null || { echo "Please install $sdk; here is ${version:-only a runtime}" >&2; return 1; }
  echo "Building; the first time takes a minute or two ..." >&2
  mkdir -p "$here/obj"
  if command -v flock >/dev/null; then
    exec 9>"$here/obj/lock"
    flock 9
    built && { exec 9>&-; return 0; }
  fi
  # Folders that the build itself makes would look like a change.
  for out in "$here"/{src,tests}/*/*.csproj; do mkdir -p "${out%/*}"/{bin,obj}; done
  touch "$stamp.new"
  # The compiler stays in memory afterwards and must not keep the lock.
  if ! out=$(dotnet build "$here/$project" -v q -clp:"ErrorsOnly;NoSummary" 2>&1 9>&-); then
    if grep -q "error NU1301" <<< "$out"; then
      echo "The first build fetches packages from the internet, which cannot be reached" >&2
    else
      { grep -E "error [A-Z]+[0-9]+" <<< "$out" || echo "$out"; } | sort -u >&2
    fi
    return 1
  fi
  mv "$stamp.new" "$stamp"
  exec 9>&-
}

# own_scratch: a folder for what a game without a profile writes. It goes with this shell, also when the game has been killed.
own_scratch() {
  [ -n "$scratch" ] && return
  scratch=$(mktemp -d)
  trap '[ -n "$screen" ] && kill "$screen" 2>/dev/null; rm -rf "$scratch"' EXIT
}

# virtual_screen [SIZE]: drawing and sound without a screen, a graphics card or a sound card, until this shell ends.
virtual_screen() {
  own_scratch
  [ "$(uname -s)" = Linux ] || return 0
  printf 'pcm.!default { type null }\nctl.!default { type null }\n' > "$scratch/asound.conf"
  Xvfb -displayfd 3 -screen 0 "${1:-1920x1080}x24" -fbdir "$scratch" -nolisten tcp -noreset 3>"$scratch/display" 2>/dev/null & screen=$!
  for _ in $(seq 100); do [ -s "$scratch/display" ] && break; sleep 0.05; done
  export DISPLAY=:$(cat "$scratch/display") LIBGL_ALWAYS_SOFTWARE=1 ALSA_CONFIG_PATH="$scratch/asound.conf"
}
