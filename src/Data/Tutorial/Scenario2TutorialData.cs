/*
 * Inherits its tables and equality; only the type is its own.
 */
namespace Tarvo.Data;

public sealed class Scenario2TutorialData : ScenarioTutorialData;
