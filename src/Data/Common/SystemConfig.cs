/*
 * Keeps sound, notice, frame rate and item box choices as one object that is stored as JSON. The
 * property names in the JSON are fixed by attributes, so a C# property can be renamed without
 * losing stored values, but a changed JSON name loses them. A value missing from the JSON keeps
 * its initial value here. The setters change only this object; saving it and applying the new
 * value are up to the caller.
 */
namespace Tarvo.Data;

/// <summary>The player's local settings. Values aren't checked here: the screens offer only valid ones.</summary>
public sealed class SystemConfig : Record
{
    /// <summary>
    /// Applies to all three volumes where no value is stored, so a change here doesn't affect
    /// players with stored volumes.
    /// </summary>
    public static readonly int DEFAULT_VOLUME = 70;
    public static readonly int DEFAULT_FPS = 30;

    /// <summary>
    /// JsonInclude is needed because the setter is private. Without it, reading would skip the
    /// stored value and leave the default.
    /// </summary>
    [JsonInclude, JsonPropertyName("_bgmVolume")]
    public int BgmVolume { get; private set; } = DEFAULT_VOLUME;

    [JsonInclude, JsonPropertyName("_seVolume")]
    public int SeVolume { get; private set; } = DEFAULT_VOLUME;

    [JsonInclude, JsonPropertyName("_voiceVolume")]
    public int VoiceVolume { get; private set; } = DEFAULT_VOLUME;

    /// <summary>
    /// Kept apart from the volume, so that muting doesn't overwrite the level to return to.
    /// </summary>
    [JsonInclude, JsonPropertyName("_isBgmMute")]
    public bool IsBgmMute { get; private set; }

    [JsonInclude, JsonPropertyName("_isSeMute")]
    public bool IsSeMute { get; private set; }

    [JsonInclude, JsonPropertyName("_isVoiceMute")]
    public bool IsVoiceMute { get; private set; }

    [JsonInclude, JsonPropertyName("_isRecoveryNotice")]
    public bool IsRecoveryNotice { get; private set; } = true;

    /// <summary>
    /// Starts off, unlike the recovery and journey notices.
    /// </summary>
    [JsonInclude, JsonPropertyName("_isNightTimeNotice")]
    public bool IsNightTimeNotice { get; private set; }

    [JsonInclude, JsonPropertyName("_isJourneyNotice")]
    public bool IsJourneyNotice { get; private set; } = true;

    [JsonInclude, JsonPropertyName("_currentFPS")]
    public int CurrentFPS { get; private set; } = DEFAULT_FPS;

    /// <summary>Kept only for older files. See <see cref="IsPreloadSealAsset"/>.</summary>
    [JsonInclude, JsonPropertyName("_isPreloadSealAsset")]
    bool FormerIsPreloadSealAsset { get; set; } = true;

    /// <summary>
    /// Stored under a new name, so that a value under the former name has no effect on it. It
    /// starts off, while the former one starts on.
    /// </summary>
    [JsonInclude, JsonPropertyName("_isPreloadSealAsset2")]
    public bool IsPreloadSealAsset { get; private set; }

    [JsonInclude, JsonPropertyName("_isUseItemBoxNoticeOnItemList")]
    public bool IsUseItemBoxNoticeOnItemList { get; private set; } = true;

    [JsonInclude, JsonPropertyName("_isUseItemBoxNoticeOnCharacterList")]
    public bool IsUseItemBoxNoticeOnCharacterList { get; private set; } = true;

    /// <summary>
    /// SetIsJourneyNotice doesn't touch this flag, so the caller must set it separately.
    /// </summary>
    [JsonInclude, JsonPropertyName("_firstChangeJourneyNotice")]
    public bool FirstChangeJourneyNotice { get; private set; }

    public void SetBgmVolume(int value) => BgmVolume = value;

    public void SetSeVolume(int value) => SeVolume = value;

    public void SetVoiceVolume(int value) => VoiceVolume = value;

    public void SetIsBgmMute(bool value) => IsBgmMute = value;

    public void SetIsSeMute(bool value) => IsSeMute = value;

    public void SetIsVoiceMute(bool value) => IsVoiceMute = value;

    public void SetIsRecoveryNotice(bool value) => IsRecoveryNotice = value;

    public void SetIsNightTimeNotice(bool value) => IsNightTimeNotice = value;

    public void SetIsJourneyNotice(bool value) => IsJourneyNotice = value;

    public void SetFirstChangeJourneyNotice(bool value) => FirstChangeJourneyNotice = value;

    public void SetCurrentFPS(int value) => CurrentFPS = value;

    /// <summary>
    /// Changes only the current setting and leaves the former one as it was read.
    /// </summary>
    public void SetIsPreloadSealAsset(bool value) => IsPreloadSealAsset = value;

    public void SetIsUseItemBoxNoticeOnItemList(bool value) => IsUseItemBoxNoticeOnItemList = value;

    public void SetIsUseItemBoxNoticeOnCharacterList(bool value) => IsUseItemBoxNoticeOnCharacterList = value;
}
