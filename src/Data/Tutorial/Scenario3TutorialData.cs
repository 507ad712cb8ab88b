/*
 * Gives the third scenario a type that equality can distinguish.
 */
namespace Tarvo.Data;

public sealed class Scenario3TutorialData : ScenarioTutorialData;
