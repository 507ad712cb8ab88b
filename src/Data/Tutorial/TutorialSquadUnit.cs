using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class TutorialSquadUnit : Record
{
    public string UnitCode { get; init; } = "";
    public int Index { get; init; }
}
