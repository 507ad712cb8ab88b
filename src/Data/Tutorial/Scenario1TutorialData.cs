using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class Scenario1TutorialData : ScenarioTutorialData;
