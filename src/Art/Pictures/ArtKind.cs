namespace Tarvo.Art;

/// <summary>Every kind of picture that the game loads.</summary>
public enum ArtKind
{
    UnitIcon,
    UnitFace,
    UnitFaceAce,
    UnitCutIn,
    UnitCutInMirrored,
    LimitBreakCutIn,
    AbilityCutIn,
    EnemyIcon,
    EnemyThumbnail,

    SealFront,
    SealBack,
    SealThumbnail,
    SealFrame,

    Item,
    ItemPlain,
    ItemLocked,
    Equipment,
    SkillIcon,
    BuffIcon,
    CollectionIcon,

    Title,
    IconFrame,
    Logo,
    Emblem,
    Stamp,
    ProfileBackground,
    ProfileMask,
    ProfilePackage,
    ProfileOutline,

    Banner,
    GachaPoster,
    GachaButton,
    ListTitle,
    ListButton,
    WideButton,
    RoundButton,
    Balloon,
    Plate,
    TowerFloor,
    TowerTop,
    Tips,

    Backdrop,
    HomeBackdrop,
    Thumbnail,
    Poster,
    Still,
}
