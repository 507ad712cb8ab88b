namespace Tarvo.Art;

/// <summary>Every kind of picture that the game loads.</summary>
public enum ArtKind
{
    UnitIcon,

    /// <summary>The icon in an item's frame.</summary>
    UnitItem,
    UnitFace,
    UnitFaceAce,
    UnitCutIn,
    UnitCutInMirrored,
    LimitBreakCutIn,
    AbilityCutIn,
    EnemyIcon,
    EnemyThumbnail,
    EnemyFigure,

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
    CardIcon,

    Banner,
    GachaPoster,
    GachaBanner,
    GachaButton,
    GachaTips,
    ListTitle,
    ListButton,
    WideButton,
    RoundButton,
    Balloon,

    /// <summary>With its tail on the right, for a balloon beside a button.</summary>
    SideBalloon,
    Plate,
    TowerFloor,
    TowerTop,
    TowerFoundation,
    TowerSky,
    TowerPoster,
    TowerCleared,
    TowerNamePlate,
    TowerBorder,
    Tips,

    Backdrop,
    HomeBackdrop,
    Thumbnail,
    Poster,
    Still,
}
