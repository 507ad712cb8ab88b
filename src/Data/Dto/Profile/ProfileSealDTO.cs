using System.Numerics;
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A seal on the profile card. While the player is editing, the reserved values hold the unsaved changes.</summary>
public sealed class ProfileSealDTO : Record
{
    /// <summary>The default positions of the five slots.</summary>
    public static readonly IReadOnlyList<(float X, float Y, float Angle)> DEFAULT_POS =
    [
        (534, 161, -51.858f),
        (185, 13, 0),
        (28, -392, 0),
        (-526, -352, 33.01f),
        (-97, 303, 0),
    ];

    public ProfileSealDTO() { }

    public ProfileSealDTO(int index, float x, float y, float angle)
    {
        Index = index;
        XPos = x;
        YPos = y;
        Rotate = angle;
    }

    public long Id { get; set; }
    public int Index { get; set; }
    public float XPos { get; set; }
    public float YPos { get; set; }

    /// <summary>In degrees.</summary>
    public float Rotate { get; set; }

    /// <summary>Empty for an empty slot.</summary>
    public string SealCode { get; set; } = "";

    public Vector2 ReservedPos { get; private set; }

    public float ReservedAngle { get; private set; }

    public string ReservedSealCode { get; private set; } = "";

    public SealMaster? SealMaster { get; private set; }

    [JsonIgnore]
    public bool IsResetPosition { get; set; }

    public void Update(ProfileSealDTO other)
    {
        SealCode = other.SealCode;
        Index = other.Index;
        XPos = other.XPos;
        YPos = other.YPos;
        Rotate = other.Rotate;
    }

    public void SetSealMaster(SealMaster? row, bool reserved)
    {
        SealMaster = row;
        if (reserved)
            return;
        ReservedSealCode = SealCode;
        ReservedPos = new(XPos, YPos);
        ReservedAngle = Rotate;
    }

    public void SetReservedPosData(float x, float y, float z) => ReservedPos = new(x, y);

    public void SetReservedAngle(float angle) => ReservedAngle = angle;

    public void SetReservedSealCode(string code) => ReservedSealCode = code;

    public void ResetSealCode() => ReservedSealCode = SealCode;

    /// <summary>Moves the seal to its default position. A slot without one gets the middle of the card.</summary>
    public void ResetPosition()
    {
        var (x, y, angle) = DEFAULT_POS.ElementAtOrDefault(Index);
        ReservedPos = new(x, y);
        ReservedAngle = angle;
        IsResetPosition = true;
    }

    public void PreSave()
    {
        SealCode = ReservedSealCode;
        XPos = ReservedPos.X;
        YPos = ReservedPos.Y;
        Rotate = ReservedAngle;
    }
}
