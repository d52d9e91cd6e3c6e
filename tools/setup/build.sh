# Shared by play and test: installs what is missing and builds.

set -eu
cd "$(dirname "$0")"
export NINJA_STATUS='[%p] '

say() { printf '%s\n' "$*"; }

install_missing() {
    missing=
    for package in $(cat tools/setup/packages); do
        dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing="$missing $package"
    done
    [ -n "$missing" ] || return 0
    if [ "$(id -u)" = 0 ]; then as_root=
    elif command -v sudo >/dev/null && sudo -n true 2>/dev/null; then as_root='sudo'
    else
        say "These packages are missing, and installing them takes an administrator:"
        say "    sudo apt-get install$missing"
        exit 1
    fi
    say "Installing what is missing:$missing"
    log=$(mktemp)
    if ! { $as_root apt-get update && $as_root env DEBIAN_FRONTEND=noninteractive \
           apt-get install -y --no-install-recommends $missing; } >"$log" 2>&1; then
        tail -n 20 "$log"
        say "The packages above could not be installed. Is the network there?"
        exit 1
    fi
    rm -f "$log"
}

# build FOLDER TARGET [CMAKE OPTIONS …]
build() {
    folder=$1 target=$2
    shift 2
    mkdir -p "$folder"
    if ! cmake -S . -B "$folder" -G Ninja "$@" >"$folder/configure.log" 2>&1; then
        cat "$folder/configure.log"
        say "The build could not be set up; the reason stands above."
        exit 1
    fi
    ninja -C "$folder" $target
}
