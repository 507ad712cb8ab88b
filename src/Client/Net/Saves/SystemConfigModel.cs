/*
 * Holds the settings in one stored SystemConfig object and passes volume and mute on to the main
 * audio mixer. The four sound setters write the setting and then push that channel's volume, while
 * the other setters just write the setting. LoadConfig loads the document and starts the mixer
 * update without waiting for it, so it returns before the volumes are applied a frame later.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>This device's sound, notice and frame rate settings. Setters don't save; that happens when a settings dialog closes.</summary>
public sealed class SystemConfigModel : SavableModel<SystemConfigModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_systemConfig")]
        public SystemConfig SystemConfig { get; set; } = new();
    }

    public SystemConfig SystemConfig => Stored.SystemConfig;

    /// <summary>
    /// The lambda goes through Stored each time it runs, so it doesn't hold on to a SystemConfig
    /// object that a load may replace.
    /// </summary>
    public Observable<bool> OnChangeJourneyNotice => Watch.Value(() => SystemConfig.IsJourneyNotice);
    public Observable<bool> OnChangeRecoveryNotice => Watch.Value(() => SystemConfig.IsRecoveryNotice);
    public Observable<bool> OnChangeNightTimeNotice => Watch.Value(() => SystemConfig.IsNightTimeNotice);

    public override bool Load()
    {
        var isLoaded = base.Load();
        // The oldest documents don't have journey notices yet: switch them on once.
        if (!SystemConfig.FirstChangeJourneyNotice)
        {
            // The second flag marks the switch as done. Once both values are saved, a player who
            // turns journey notices off keeps that choice at the next load.
            SystemConfig.SetIsJourneyNotice(true);
            SystemConfig.SetFirstChangeJourneyNotice(true);
        }
        return isLoaded;
    }

    /// <summary>Loads the saved settings and applies the volumes.</summary>
    public bool LoadConfig()
    {
        var isLoaded = Load();
        SetConfigSoundValuesAsync().Forget();
        return isLoaded;
    }

    public async Task SetConfigSoundValuesAsync()
    {
        await Wait.NextFrame();
        SetConfigSoundValues();
    }

    public void SetConfigSoundValues()
    {
        SetSoundVolume(SoundEnum.SOUND_TYPE.BGM, SystemConfig.BgmVolume, SystemConfig.IsBgmMute);
        SetSoundVolume(SoundEnum.SOUND_TYPE.SE, SystemConfig.SeVolume, SystemConfig.IsSeMute);
    }

    public void SetSoundVolume(SoundEnum.SOUND_TYPE type, int volume, bool isMute) =>
        AudioMixer.Main.SetFloat(type.GetValue<string>("LABEL")!, ConvertDecibel(volume, isMute));

    /// <summary>
    /// Turns percent into decibels: 100 gives 0, 50 about -6, and 10 gives -20. Zero, negative
    /// volumes and mute are handled first, because the logarithm has no finite result there. The
    /// clamp holds volumes above 100 at 0, so nothing is amplified.
    /// </summary>
    public static float ConvertDecibel(int volume, bool isMute) =>
        volume <= 0 || isMute ? AudioMixerGroup.Silent : Math.Clamp(20 * MathF.Log10(volume / 100f), AudioMixerGroup.Silent, 0);

    /// <summary>
    /// While muted, the new volume is stored but the mixer stays silent, because the mute flag goes
    /// along.
    /// </summary>
    public void SetBgmVolume(int volume)
    {
        SystemConfig.SetBgmVolume(volume);
        SetSoundVolume(SoundEnum.SOUND_TYPE.BGM, volume, SystemConfig.IsBgmMute);
    }

    public void SetSeVolume(int volume)
    {
        SystemConfig.SetSeVolume(volume);
        SetSoundVolume(SoundEnum.SOUND_TYPE.SE, volume, SystemConfig.IsSeMute);
    }

    /// <summary>
    /// Muting leaves the stored volume alone, so unmuting sends the same BgmVolume again.
    /// </summary>
    public void SetIsBgmMute(bool isMute)
    {
        SystemConfig.SetIsBgmMute(isMute);
        SetSoundVolume(SoundEnum.SOUND_TYPE.BGM, SystemConfig.BgmVolume, isMute);
    }

    public void SetIsSeMute(bool isMute)
    {
        SystemConfig.SetIsSeMute(isMute);
        SetSoundVolume(SoundEnum.SOUND_TYPE.SE, SystemConfig.SeVolume, isMute);
    }

    public void SetIsRecoveryNotice(bool isOn) => SystemConfig.SetIsRecoveryNotice(isOn);

    public void SetIsNightTimeNotice(bool isOn) => SystemConfig.SetIsNightTimeNotice(isOn);

    public void SetIsJourneyNotice(bool isOn) => SystemConfig.SetIsJourneyNotice(isOn);

    public void SetCurrentFPS(int fps) => SystemConfig.SetCurrentFPS(fps);

    public void SetIsPreloadSealAsset(bool isOn) => SystemConfig.SetIsPreloadSealAsset(isOn);

    public void SetIsUseItemBoxNoticeOnItemList(bool isOn) => SystemConfig.SetIsUseItemBoxNoticeOnItemList(isOn);

    public void SetIsUseItemBoxNoticeOnCharacterList(bool isOn) => SystemConfig.SetIsUseItemBoxNoticeOnCharacterList(isOn);
}
