global using Tarvo.Data;
global using Tarvo.Data.DTO;
global using Tarvo.Data.Enum.Battle;
global using Tarvo.Data.Enum.Scene;
global using Tarvo.Data.Enum.Share;
global using Tarvo.Data.Enum.Shared;
global using Tarvo.Data.Master;
