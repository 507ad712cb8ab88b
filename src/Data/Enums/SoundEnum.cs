namespace Tarvo.Data.Enum.Share;

/// <summary>Sound channels, with the volume parameter of each.</summary>
public static class SoundEnum
{
    public enum SOUND_TYPE
    {
        [EnumObjectValue("LABEL", "SE")]
        SE = 0,

        [EnumObjectValue("LABEL", "BGM")]
        BGM = 1,
    }
}
