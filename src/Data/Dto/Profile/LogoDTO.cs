using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A logo that the player owns.</summary>
public sealed class LogoDTO : Record
{
    public string LogoCode { get; set; } = "";

    public LogoMaster LogoMaster { get; private set; } = null!;

    public void SetLogoMaster(LogoMaster master) => LogoMaster = master;
}
