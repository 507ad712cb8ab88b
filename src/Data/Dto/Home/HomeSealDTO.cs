using System.Numerics;
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A seal on the home screen. While the player is editing, the reserved values hold the unsaved changes.</summary>
public sealed class HomeSealDTO : Record
{
    /// <summary>The default positions of the seven slots.</summary>
    public static readonly IReadOnlyList<Vector2> DEFAULT_POSITION =
    [
        new(0, 0),
        new(4.5f, -1.2f),
        new(6.5f, 1.5f),
        new(-4.2f, 1.5f),
        new(-5.5f, -1.5f),
        new(1.0f, 2.5f),
        new(-1.2f, -3.4f),
    ];

    public long Id { get; set; }
    public long HomeSettingId { get; set; }
    public int Index { get; set; }
    public float XPos { get; set; }
    public float YPos { get; set; }
    public string SealCode { get; set; } = "";

    public SealMaster? SealMaster { get; private set; }

    public UnitMaster? UnitMaster { get; private set; }

    public Vector2 ReservedPosition { get; private set; }

    public string ReservedSealCode { get; private set; } = "";

    [JsonIgnore]
    public bool IsResetPosition { get; set; }

    public void Update(HomeSealDTO other)
    {
        Id = other.Id;
        HomeSettingId = other.HomeSettingId;
        Index = other.Index;
        XPos = other.XPos;
        YPos = other.YPos;
        SealCode = other.SealCode;
    }

    public void SetMaster(SealMaster? sealMaster, UnitMaster? unitMaster, bool reserved)
    {
        SealMaster = sealMaster;
        UnitMaster = unitMaster;
        if (!reserved)
        {
            ReservedSealCode = SealCode;
            ReservedPosition = new(XPos, YPos);
        }
        IsResetPosition = false;
    }

    public void SetReservePosition(float x, float y, float z) => ReservedPosition = new(x, y);

    public void SetReservedSealCode(string code) => ReservedSealCode = code;

    /// <summary>Moves the seal to its default position. A slot without one gets the middle of the screen.</summary>
    public void ResetPosition()
    {
        ReservedPosition = DEFAULT_POSITION.ElementAtOrDefault(Index);
        IsResetPosition = true;
    }

    public void ResetSealCode() => ReservedSealCode = SealCode;

    public void PreSave()
    {
        SealCode = ReservedSealCode;
        XPos = ReservedPosition.X;
        YPos = ReservedPosition.Y;
    }
}
