namespace Tarvo.Data.Const;

public static class EngineParameter
{
    /// <summary>Sprite pixels per world unit.</summary>
    public const int PIXEL_PER_UNIT = 100;
}
