global using Tarvo.Kit;
