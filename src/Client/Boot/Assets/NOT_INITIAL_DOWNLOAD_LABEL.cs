namespace Tarvo.AutoGenerate.Enum;

/// <summary>Labels that the first download leaves out. Their assets are downloaded when they are shown.</summary>
public enum NOT_INITIAL_DOWNLOAD_LABEL
{
    Movie,
    LoginBonus,
    TitleBG,
    EventMap,
    EventButton,
    EventBanner,
    GachaBG,
    GachaIntroduction,
    GachaBanner,
    EventLogo,
    TitleBGM,
    EventTransition,
    HomeBanner,
    HomePopup,
    GachaResult,
}
