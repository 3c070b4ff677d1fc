#!/usr/bin/env bash
# Cuts the fonts of fonts.csv to common characters and to all those in our own texts.
#
#   npm install --prefix SOURCE @expo-google-fonts/{nunito,m-plus-rounded-1c,mitr,baloo-bhaijaan-2,noto-sans-kr,noto-sans-sc,noto-sans-tc}
#   content/fonts/cut.sh SOURCE        (needs hb-subset from libharfbuzz-bin)
set -euo pipefail
here=$(cd "$(dirname "$0")" && pwd)
from=$1/node_modules/@expo-google-fonts
work=$(mktemp -d)
trap 'rm -rf "$work"' EXIT

cells=()
for ((cell = 0x40; cell <= 0xfe; cell++)); do cells+=("\\x$(printf %x "$cell")"); done

# chars ENCODING FIRST LAST: all characters whose first byte lies in the range; national standards sort the common ones first.
chars() {
    for ((row = $2; row <= $3; row++)); do
        printf "\\x$(printf %x "$row")%b\n" "${cells[@]}"
    done | iconv -c -f "$1" -t UTF-8 2>/dev/null || true
}

# cut_font FILE SOURCE [characters ...]: without characters the whole font stays.
cut_font() {
    local file=$1 source=$2 set=(--unicodes='*')
    shift 2
    if (($#)); then
        cat "$@" "$work/texts" > "$work/set"
        set=(--text-file="$work/set" --unicodes+=20-7e,3000-303f,ff00-ffef)
    fi
    hb-subset "$from/$source" "${set[@]}" --no-hinting --output-file="$here/$file"
    cp "$from/${source%%/*}/LICENSE_FONT" "$here/${file%.ttf}-OFL.txt"
}

find "$here/../texts" "$here/../tables" -type f -exec cat {} + > "$work/texts" 2>/dev/null || true
chars EUC-JP 0xa4 0xcf > "$work/japanese"       # kana and the 2,965 kanji of the first level
chars EUC-KR 0xb0 0xc8 > "$work/korean"         # 2,350 syllables
chars GB2312 0xb0 0xd7 > "$work/simplified"     # 3,755 characters of the first level
chars BIG5 0xa4 0xc6 > "$work/traditional"      # 5,401 characters of the first level
printf '%s' 'ΑΒΓΔΕΖΗΘΙΚΛΜΝΞΟΠΡΣΤΥΦΧΨΩαβγδεζηθικλμνξοπρςστυφχψωΆΈΉΊΌΎΏάέήίόύώΪΫϊϋΐΰ«»·;' > "$work/greek"

cut_font Nunito-Black.ttf nunito/900Black/Nunito_900Black.ttf
cut_font MPlusRounded-Black.ttf m-plus-rounded-1c/900Black/MPLUSRounded1c_900Black.ttf "$work/greek" "$work/japanese"
cut_font Mitr-Bold.ttf mitr/700Bold/Mitr_700Bold.ttf
cut_font BalooBhaijaan-ExtraBold.ttf baloo-bhaijaan-2/800ExtraBold/BalooBhaijaan2_800ExtraBold.ttf
cut_font NotoSansKR-Black.ttf noto-sans-kr/900Black/NotoSansKR_900Black.ttf "$work/korean"
cut_font NotoSansSC-Black.ttf noto-sans-sc/900Black/NotoSansSC_900Black.ttf "$work/simplified"
cut_font NotoSansTC-Black.ttf noto-sans-tc/900Black/NotoSansTC_900Black.ttf "$work/traditional"
