#pragma once

// Shows figures side by side, as large as they fit. "Keld5" stands with his name below him, and
// "Keld5@attack_00@0.5" is half a second into a clip. False when there is no such figure.
bool ShowFigures(const List<std::string>& figures);

void WriteName(const std::string& strName, const Vec3& place); // into the interface
