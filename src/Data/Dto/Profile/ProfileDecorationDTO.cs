using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A freely placed decoration on the profile card, such as a seal, a unit or a logo.</summary>
public sealed class ProfileDecorationDTO : Record
{
    public ProfileDecorationDTO() { }

    /// <summary>Creates an empty slot.</summary>
    public ProfileDecorationDTO(int index)
    {
        Index = index;
        Kind = -1;
    }

    public ProfileDecorationDTO(ProfileDecorationDTO other) => SetData(other);

    public ProfileDecorationDTO(
        int index,
        int kind,
        string kindCode,
        float x,
        float y,
        float rotate,
        float scale,
        bool isReverse,
        UnitEnum.VARIATION variation
    ) => SetData(index, kind, kindCode, x, y, rotate, scale, isReverse, variation);

    public int Index { get; set; }

    /// <summary>The item kind of the decoration; -1 for an empty slot.</summary>
    public int Kind { get; set; }
    public string KindCode { get; set; } = "";
    public float XPos { get; set; }
    public float YPos { get; set; }
    public float Rotate { get; set; }
    public float Scale { get; set; }
    public bool IsReverse { get; set; }

    [JsonPropertyName("variation")]
    public UnitEnum.VARIATION UnitVariation { get; set; }

    public ItemMaster? ItemMaster { get; private set; }

    /// <summary>The decoration's row in its own table, such as a seal, a unit or a logo.</summary>
    public Record? TargetMaster { get; private set; }

    public ProfileDecorationScaleData? DefaultScaleData { get; private set; }

    public void SetData(ProfileDecorationDTO other)
    {
        SetData(
            other.Index,
            other.Kind,
            other.KindCode,
            other.XPos,
            other.YPos,
            other.Rotate,
            other.Scale,
            other.IsReverse,
            other.UnitVariation
        );
        ItemMaster = other.ItemMaster;
        TargetMaster = other.TargetMaster;
        DefaultScaleData = other.DefaultScaleData;
    }

    public void SetData(
        int index,
        int kind,
        string kindCode,
        float x,
        float y,
        float rotate,
        float scale,
        bool isReverse,
        UnitEnum.VARIATION variation
    )
    {
        Index = index;
        Kind = kind;
        KindCode = kindCode;
        XPos = x;
        YPos = y;
        Rotate = rotate;
        Scale = scale;
        IsReverse = isReverse;
        UnitVariation = variation;
    }

    public void SetMaster(
        ItemMaster? itemMaster,
        Record? targetMaster,
        UnitEnum.VARIATION unitVariation,
        ProfileDecorationScaleData? profileDecorationScaleData
    )
    {
        ItemMaster = itemMaster;
        TargetMaster = targetMaster;
        UnitVariation = unitVariation;
        DefaultScaleData = profileDecorationScaleData;
    }

    public void UpdateIndex(int index) => Index = index;

    public void UpdatePosition(float x, float y)
    {
        XPos = x;
        YPos = y;
    }

    public void UpdateRotationAndScale(float angle, float scale)
    {
        Rotate = angle;
        Scale = scale;
    }

    public void UpdateIsReverse(bool isReverse) => IsReverse = isReverse;
}
