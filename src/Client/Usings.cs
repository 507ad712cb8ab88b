global using Mirel.Engine;
global using R3;
global using Tarvo.Data;
global using Tarvo.Data.DTO;
global using Tarvo.Data.Enum.Battle;
global using Tarvo.Data.Enum.MainQuest;
global using Tarvo.Data.Enum.Scene;
global using Tarvo.Data.Enum.Share;
global using Tarvo.Data.Enum.Shared;
global using Tarvo.Data.Master;
global using Tarvo.Kit;
// The game's own, built on those of the framework that bear the same names.
global using ButtonMode = Mirel.MVRP.Data.DialogData.ButtonMode;
global using DialogManager = Tarvo.Shared.DialogManager;
global using SceneManager = Tarvo.Shared.SceneManager;
global using Screenshot = Tarvo.Shared.Screenshot;
// Kinds of text are named on every screen; the runtime's own type of this name is written System.Type here.
global using Type = Tarvo.Kit.Type;
