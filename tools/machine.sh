# Shared by play, test and the scripts in .ci: installs missing packages. Source it from the project's folder.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

has_library() { { /sbin/ldconfig -p || true; } 2>/dev/null | grep -q "$1"; }

has_file() { [ -n "$(find "$1" "${@:2}" -print -quit 2>/dev/null)" ]; }

has_japanese_font() {
  local folder
  for folder in /usr/share/fonts /usr/local/share/fonts ~/.fonts ~/.local/share/fonts; do
    has_file "$folder" \( -iname '*CJK*' -o -iname '*JP*.?t?' -o -iname 'takao*' -o -iname 'ipa*' -o -iname 'vl-*' \) && return
  done
  return 1
}

# need PACKAGE CHECK...: notes the Debian package for installing unless the check succeeds.
missing=()
need() { local package=$1; shift; "$@" >/dev/null 2>&1 || missing+=("$package"); }

need_libraries() {
  [ "$(uname)" = Linux ] || return 0
  need libicu-dev has_library libicuuc.so
  local library
  for library in libX11.so.6=libx11-6 libXext.so.6=libxext6 libXcursor.so.1=libxcursor1 libXi.so.6=libxi6 libXfixes.so.3=libxfixes3 \
    libXrandr.so.2=libxrandr2 libXss.so.1=libxss1 libxkbcommon.so.0=libxkbcommon0 libGL.so.1=libgl1 libEGL.so.1=libegl1 \
    libfontconfig.so.1=libfontconfig1; do
    need "${library#*=}" has_library "${library%=*}"
  done
  need libgl1-mesa-dri has_file /usr/lib/ -path '*/dri/*_dri.so'
  need fonts-noto-cjk has_japanese_font
  need xdg-utils command -v xdg-open
}

# Installs the noted packages, and asks for a password only if necessary.
install_missing() {
  [ ${#missing[@]} -gt 0 ] || return 0
  if ! command -v apt-get >/dev/null; then
    echo "Please install what these Debian packages hold, or the game may lack letters, pictures or sound: ${missing[*]}" >&2
    missing=()
    return 0
  fi
  echo "Installing ${missing[*]}" >&2
  local as=()
  [ "$(id -u)" = 0 ] || as=(sudo)
  local log; log=$(mktemp)
  if ! { "${as[@]}" apt-get update -q && "${as[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -qy --no-install-recommends "${missing[@]}"; } >"$log" 2>&1; then
    tail -n 5 "$log" >&2
    echo "That failed; going on without." >&2
  fi
  rm -f "$log"
  missing=()
}

need_dotnet() {
  # With other versions only, "dotnet --version" fails, too, but with a message about something else.
  if ! dotnet --list-sdks 2>/dev/null | grep '^10\.' >/dev/null; then
    echo "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download (Debian, Ubuntu: package dotnet-sdk-10.0)" >&2
    exit 1
  fi
  if ! dotnet --version >/dev/null 2>&1; then
    dotnet --version 2>&1 | head -n 3 >&2
    exit 1
  fi
  # Programs look for .NET in the system's folders, but it may be in a folder of the player's own.
  DOTNET_ROOT=$(dotnet --list-runtimes | sed -n 's|^Microsoft\.NETCore\.App 10.*\[\(.*\)/shared/.*|\1|p' | tail -n 1)
  export DOTNET_ROOT
}

# Two builds at a time would delete each other's files, so the second waits. Processes that a build leaves running mustn't keep the lock.
alone() {
  mkdir -p out
  { ! command -v flock >/dev/null || flock 9; "$@" 9>&-; } 9>out/build.lock
}

# If another account has built here, perhaps with sudo, a build fails even on files that everybody may write to: only their owner can set
# their times. Sets "others" to one of those files.
can_build() {
  local folder=out
  [ -e out ] || folder=.
  others=$(find out src/*/obj tools/*/obj ! -user "$(id -u)" -print -quit 2>/dev/null) || true
  [ -w $folder ] && { [ -z "$others" ] || touch -c -r "$others" "$others" 2>/dev/null; }
}

# Publishes to out/game, compiled ahead of time for this machine, so that new screens don't wait for the compiler.
# "-o" would pass the whole path, and the build fails if that has an apostrophe or a comma.
publish_game() {
  local others
  if can_build; then
    [ -e out/game/Tarvo ] || echo "Building the game; the first time takes a while." >&2
    alone dotnet publish src/Desktop -c Release -v q -nologo -p:PublishDir=../../out/game/
    return
  fi
  # Otherwise a player who has once built with sudo would never get an update.
  [ -z "$others" ] || [ ! -O . ] || echo "Another account has built in your folder. To build there again: sudo chown -R $(id -u) \"$PWD\"" >&2
  if [ -e out/game/Tarvo ]; then
    echo "You can't build the game in $PWD, perhaps since another account has, so it starts as it was last built there." >&2
  else
    echo "The game is built in its folder, but you can't do that in $PWD: copy it to a folder of your own." >&2
    return 1
  fi
}
