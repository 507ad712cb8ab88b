namespace Tarvo.Data;

/// <summary>A cell in the list of a tower's floors.</summary>
public sealed class TowerListChildData
{
    public bool Cleared { get; set; }
    public bool Closed { get; set; }
    public bool Selectable { get; set; }
    public int Level { get; set; }
    public string BgSpriteName { get; set; } = "";
    public int MaxLevel { get; set; }
}
