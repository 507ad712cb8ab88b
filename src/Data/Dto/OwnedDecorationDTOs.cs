using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A title that the player owns.</summary>
public sealed class TitleDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }
    public string TitleCode { get; set; } = "";

    public TitleMaster TitleMaster { get; private set; } = null!;

    public void SetMaster(TitleMaster master) => TitleMaster = master;
}

/// <summary>An icon frame that the player owns.</summary>
public sealed class IconFrameDTO : Record
{
    [JsonPropertyName("id")]
    public long ID { get; set; }
    public string IconFrameCode { get; set; } = "";

    public IconFrameMaster IconFrameMaster { get; private set; } = null!;

    public void SetMaster(IconFrameMaster master) => IconFrameMaster = master;
}

/// <summary>A logo that the player owns.</summary>
public sealed class LogoDTO : Record
{
    public string LogoCode { get; set; } = "";

    public LogoMaster LogoMaster { get; private set; } = null!;

    public void SetLogoMaster(LogoMaster master) => LogoMaster = master;
}

/// <summary>A profile background that the player owns.</summary>
public sealed class ProfileBackgroundDTO : Record
{
    public string ProfileBackgroundCode { get; set; } = "";

    public ProfileBackgroundMaster ProfileBackgroundMaster { get; private set; } = null!;

    public void SetMaster(ProfileBackgroundMaster master) => ProfileBackgroundMaster = master;
}
