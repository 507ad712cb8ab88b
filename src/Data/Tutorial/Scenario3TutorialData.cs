using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class Scenario3TutorialData : ScenarioTutorialData;
