Pod::Spec.new do |s|
  s.name           = 'AudioQueue'
  s.version        = '1.0.0'
  s.summary        = 'Plays a queue of addresses, with the controls of the lock screen'
  s.author         = ''
  s.homepage       = 'https://kavrin.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
